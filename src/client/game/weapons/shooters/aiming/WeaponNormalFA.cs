/*
 * Turns each fire point on its own toward the simple unit's target. While the fire mode is not
 * Release, _Update_Simple lets AimPoints try the points; one success locks the target, none sets
 * the mode back to Release. _dirAngle keeps each point's angle between updates, so a slow turn
 * goes on from where it stopped.
 */
using System.Xml;

namespace Game;

/// <summary>Base of weapons whose fire points turn one by one; it fires while any of them can aim.</summary>
public abstract class WeaponNormalFA : WeaponNormal
{
    private float _firePointRotateSpeed = 15;

    /// <summary>Fire points turn at their speed instead of snapping to the target.</summary>
    private bool _firePointRotateSim = true;

    private float[] _dirAngle = [];

    protected override bool isReadyAtOnce => true;

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        _firePointRotateSpeed = KestXmlUtils.ReadAttrFloat(info, "firePointRotateSpeed", _firePointRotateSpeed);
        _firePointRotateSim = KestXmlUtils.ReadAttrBool(info, "firePointRotateSim", _firePointRotateSim);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Aim indexes this by fire point, so it must be sized before the first update.
        _dirAngle = new float[_firePoints.Count];
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Array.Fill(_dirAngle, sceneObject.angle);
        foreach (var point in _firePoints) point.angle = sceneObject.angle;
    }

    protected override void _Update_Simple()
    {
        if (_fireMode == FireControl.Release) return;
        var target = simpleUnitTarget;
        // Without a target the weapon keeps its fire mode and locks null.
        if (target != null && !AimPoints(target)) _fireMode = FireControl.Release;
        else _attackInfoBuffed!.targetLocked = target;
    }

    private bool AimPoints(Unit target)
    {
        var isAimed = false;
        // The |= does not short-circuit, so the remaining points go on turning after one is aimed.
        for (var i = 0; i < _firePoints.Count; i++) isAimed |= Aim(i, target);
        return isAimed;
    }

    private bool Aim(int i, Unit target)
    {
        var way = target.position - _firePoints[i].position;
        // Half the range lies to either side: with 90, a target 45 degrees off is already out.
        if (KestDir2D.Angle(way, weaponSlotRotate) >= weaponSlotRotateRange / 2) return false;
        if (!_firePointRotateSim) _dirAngle[i] = KestDir2D.DirToAngle(way);
        else if (!_unitTargetFinder!.VirtualRotateToTarget(_firePointRotateSpeed, sceneObject.position, ref _dirAngle[i])) return false;
        _firePoints[i].angle = _dirAngle[i];
        return true;
    }
}
