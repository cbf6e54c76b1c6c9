using System.Xml;

namespace Game;

/// <summary>One fire point after the other begins its burst.</summary>
public class MultiShooterSequence : MultiShooter
{
    /// <summary>Seconds from the burst of the first fire point to that of the last.</summary>
    private float sequenceDuration = 0.2f;

    /// <summary>Every other firing is planned from the last fire point; each burst keeps its time.</summary>
    private bool firePointOrderTurnOrder = true;

    private bool order = true;

    protected override void _LoadInfo(XmlElement? info)
    {
        base._LoadInfo(info);
        sequenceDuration = KestXmlUtils.ReadAttrFloat(info, "sequenceDuration", sequenceDuration);
        firePointOrderTurnOrder = KestXmlUtils.ReadAttrBool(info, "firePointOrderTurnOrder", firePointOrderTurnOrder);
    }

    protected override bool FireImp()
    {
        var step = sequenceDuration / Math.Max(_firePoints.Count - 1, 1);
        for (var i = 0; i < _firePoints.Count; i++)
        {
            var point = order ? i : _firePoints.Count - 1 - i;
            PlanBurst(point, step * point);
        }
        if (firePointOrderTurnOrder) order = !order;
        return true;
    }
}
