namespace Game;

/// <summary>Base of weapons that attack for a while whatever lies in their arc.</summary>
public abstract class WeaponDPCAR : WeaponDPC
{
    protected override void _Update_Simple()
    {
        if (_fireMode == FireControl.Release) return;
        var target = simpleUnitTarget;
        if (target != null && IsOutOfArc(target)) _fireMode = FireControl.Release;
        else _attackInfoBuffed!.targetLocked = target;
    }

    private bool IsOutOfArc(Unit target)
    {
        var angle = KestDir2D.Angle(target.position - sceneObject.position, weaponSlotRotate);
        return angle > _weaponInfo!.attackArc / 2;
    }
}
