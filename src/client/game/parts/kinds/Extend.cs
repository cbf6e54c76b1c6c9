/*
 * Loads what a hull extension gains its unit in general values and move speed, and adds both to
 * the unit's sums during a recalculation.
 */
namespace Game;

/// <summary>A piece of the hull that a template brings along.</summary>
public class Extend : PartImp
{
    [Authored] public ExtendType extendType;
    [Authored] public bool broken;
    public Unit? m_myUnit;
    public readonly UnitSubInfo m_Info = new();
    public readonly EngineSubInfo m_EngineGainInfo = new();

    public void MC_CalAttributeAtPart()
    {
        var part = sceneObject.Get<Part>()!;
        m_myUnit = part.unit;
        var (values, levelUp, starUp) = partAttributes;
        m_EngineGainInfo.Load(values, levelUp, starUp, part);
        m_Info.Load(values, levelUp, starUp, part);
        if (m_myUnit == null) return;
        // Passed as not main, because the base speed comes from the hull and an extension only
        // raises it.
        m_myUnit.engineInfo.Add(m_EngineGainInfo, false);
        m_myUnit.mainInfo.Add(m_Info, false);
    }

    /// <summary>
    /// Lists the general values; the gain in move speed is not written.
    /// </summary>
    public void MC_WriteInfoText(PartInfoCollector collector) => m_Info.ToInfoText(collector);
}

/// <summary>Where an extension sits on the hull.</summary>
public enum ExtendType
{
    Up, Side, Front, Back,
}
