namespace Game;

/// <summary>A gun whose first shot after a pause is exact, while the following ones stray.</summary>
public class NormalShooterAARecoil : NormalShooterAA
{
    /// <summary>How many periods without a shot calm the gun.</summary>
    private const float calmPeriods = 4;

    private const int stray = 5;

    private float lastFireTime = -1;

    protected override Vector3 Scatter(Vector3 direction)
    {
        var isCalm = Time.now - lastFireTime > calmPeriods / fireRateBuffed;
        lastFireTime = Time.now;
        return isCalm ? direction : KestDir2D.Rotate(direction, -EngineRandom.Range(-stray, stray));
    }
}
