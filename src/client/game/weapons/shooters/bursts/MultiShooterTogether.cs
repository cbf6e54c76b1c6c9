namespace Game;

/// <summary>All fire points begin their bursts at once.</summary>
public class MultiShooterTogether : MultiShooter
{
    protected override bool isOneAFrame => shootDuration > 0;

    protected override bool FireImp()
    {
        for (var i = 0; i < _firePoints.Count; i++) PlanBurst(i, 0);
        return true;
    }
}
