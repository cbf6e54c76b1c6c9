namespace Game;

/// <summary>Base of weapons that attack for a while whatever lies in their arc.</summary>
public abstract class WeaponDPCAR : WeaponDPC
{
    protected override void _Update_Simple()
    {
        if (_fireMode == FireControl.Release) return;
        var target = simpleUnitTarget;
        if (target != null && KestDir2D.Angle(target.position - sceneObject.position, weaponSlotRotate) > _weaponInfo!.attackArc / 2)
            _fireMode = FireControl.Release;
        else _attackInfoBuffed!.targetLocked = target;
    }
}
