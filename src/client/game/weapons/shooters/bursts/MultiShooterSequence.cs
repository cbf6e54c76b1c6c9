using System.Xml;

namespace Game;

/// <summary>One fire point after the other begins its burst.</summary>
public class MultiShooterSequence : MultiShooter
{
    /// <summary>Seconds from the burst of the first fire point to that of the last.</summary>
    private float sequenceDuration = 0.2f;

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        sequenceDuration = KestXmlUtils.ReadAttrFloat(info, "sequenceDuration", sequenceDuration);
    }

    protected override bool FireImp()
    {
        var step = sequenceDuration / Math.Max(_firePoints.Count - 1, 1);
        for (var i = 0; i < _firePoints.Count; i++) PlanBurst(i, step * i);
        return true;
    }
}
