namespace Game;

/// <summary>Fires from all fire points of one side at once.</summary>
public class NormalShooterTwoFace : WeaponNormal
{
    /// <summary>The left side fires.</summary>
    public bool leftOrRightFace;

    public override int attackCount => _firePoints.Count / 2;

    protected override bool FireImp()
    {
        PlayFireSound();
        for (var i = 0; i < _firePoints.Count; i++)
        {
            var x = _firePoints[i].localPosition.x;
            if (leftOrRightFace ? x <= 0 : x >= 0) FireBullet(i, _firePoints[i].up);
        }
        return true;
    }
}
