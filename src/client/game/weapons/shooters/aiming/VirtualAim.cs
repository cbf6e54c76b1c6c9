using System.Xml;

namespace Game;

/// <summary>The aim of a turret that is only a number: it turns to the unit's target, or back to where the unit faces.</summary>
internal sealed class VirtualAim(Weapon weapon)
{
    private float _virtualDirAngle;
    private float _virtualRotateSpeed = 15;

    /// <summary>Without it the weapon shoots at all that lies in its arc.</summary>
    private bool _virtualRotate = true;

    internal void Load(XmlElement? info)
    {
        _virtualRotateSpeed = KestXmlUtils.ReadAttrFloat(info, "virtualRotateSpeed", _virtualRotateSpeed);
        _virtualRotate = KestXmlUtils.ReadAttrBool(info, "virtualRotate", _virtualRotate);
    }

    internal void Reset() => _virtualDirAngle = weapon.sceneObject.angle;

    /// <summary>Lets the weapon fire only while it is on target.</summary>
    internal void Update()
    {
        var isFiring = weapon._fireMode != FireControl.Release;
        var target = weapon.simpleUnitTarget;
        if (isFiring && target != null)
        {
            if (!IsOn(target)) weapon._fireMode = FireControl.Release;
        }
        else if (_virtualRotate) KestDir2D.RotateToDir(weapon._myUnit!.up, ref _virtualDirAngle, _virtualRotateSpeed);
        if (weapon._fireMode != FireControl.Release) weapon._attackInfoBuffed!.targetLocked = target;
    }

    private bool IsOn(Unit target)
    {
        var place = weapon.sceneObject.position;
        return KestDir2D.Angle(target.position - place, weapon.weaponSlotRotate) <= weapon.weaponSlotRotateRange / 2
            && (!_virtualRotate || weapon._unitTargetFinder!.VirtualRotateToTarget(_virtualRotateSpeed, place, ref _virtualDirAngle));
    }
}
