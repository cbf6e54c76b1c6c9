/*
 * Fires salvos whose angle to the target shifts by shootPointSpace each time. FireImp turns every
 * point's direction to the target by an angle taken from _curFireIdx, then moves that index by
 * _curDir. OnEnable puts the sweep back to its middle.
 */
using System.Xml;

namespace Game;

/// <summary>Fires from all fire points at once and sweeps over its target.</summary>
public class NormalShooterAAStrafe : WeaponNormalAA
{
    /// <summary>Degrees between two salvos.</summary>
    private float shootPointSpace = 3;

    /// <summary>Salvos from one side to the other.</summary>
    private int shootPointCount = 6;

    private int _curFireIdx;
    private int _curDir = 1;

    public override int attackCount => _firePoints.Count;

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        shootPointSpace = KestXmlUtils.ReadAttrFloat(info, "shootPointSpace", shootPointSpace);
        shootPointCount = KestXmlUtils.ReadAttrInt(info, "shootPointCount", shootPointCount);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _curDir = 1;
        _curFireIdx = shootPointCount / 2;
    }

    protected override bool FireImp()
    {
        var turn = -shootPointSpace * (_curFireIdx - shootPointCount / 2);
        for (var i = 0; i < _firePoints.Count; i++)
        {
            if (DirectionTo(lockedTarget, _firePoints[i]) is not { } direction) return true;
            PlayFireSound();
            FireBullet(i, KestDir2D.Rotate(direction, turn));
        }
        _curFireIdx += _curDir;
        // With 6 salvos the index starts at 3 and then swings between 0 and 5, so at a space of 3
        // the turn runs from 9 to -6 degrees.
        if (_curFireIdx < 1 || _curFireIdx >= shootPointCount - 1) _curDir = -_curDir;
        return true;
    }
}
