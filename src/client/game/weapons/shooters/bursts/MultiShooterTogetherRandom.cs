using System.Xml;

namespace Game;

/// <summary>All bullets leave at times that are drawn.</summary>
public class MultiShooterTogetherRandom : MultiShooter
{
    /// <summary>Shots leave in a fixed beat, which spreads them better.</summary>
    private bool shootTimeAvoidOverlap;

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        shootTimeAvoidOverlap = KestXmlUtils.ReadAttrBool(info, "shootTimeAvoidOverlap", shootTimeAvoidOverlap);
    }

    protected override bool FireImp()
    {
        for (var point = 0; point < _firePoints.Count; point++)
            for (var i = 0; i < infoAttackCount; i++) Plan(point, DrawDelay(), frames: 1, number: i);
        return true;
    }

    private float DrawDelay()
    {
        var beats = 2 * infoAttackCount;
        return shootTimeAvoidOverlap ? shootDuration / beats * EngineRandom.Range(0, beats) : EngineRandom.Range(0, shootDuration);
    }
}
