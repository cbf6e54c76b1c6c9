/*
 * Sends a bullet from every fire point along that point's own up direction, after playing the fire
 * sound once.
 */
namespace Game;

/// <summary>Fires from all fire points at once.</summary>
public class NormalShooterTogether : WeaponNormal
{
    public override int attackCount => _firePoints.Count;

    protected override bool FireImp()
    {
        if (_firePoints.Count > 0) PlayFireSound();
        for (var i = 0; i < _firePoints.Count; i++) FireBullet(i, _firePoints[i].up);
        return true;
    }
}
