/*
 * Loads three sets of values from the part's attributes and adds them to the totals of its unit,
 * never as the main contribution. MC_WriteInfoText shows these gains alone, not the unit's totals
 * as a hull does.
 */
namespace Game;

/// <summary>A part that only adds values to its unit.</summary>
public class Module : PartImp
{
    public Unit? m_myUnit;
    public readonly UnitSubInfo m_Info = new();
    public readonly EngineSubInfo m_EngineGainInfo = new();
    public readonly ShieldSubInfo shieldGainInfo = new();

    public void MC_CalAttributeAtPart()
    {
        var part = sceneObject.Get<Part>()!;
        m_myUnit = part.unit;
        var (values, levelUp, starUp) = partAttributes;
        m_Info.Load(values, levelUp, starUp, part);
        m_EngineGainInfo.Load(values, levelUp, starUp, part);
        shieldGainInfo.Load(values, levelUp, starUp, part);
        // The values are loaded before this check, so a module without a unit can still show them.
        if (m_myUnit == null) return;
        m_myUnit.mainInfo.Add(m_Info, false);
        m_myUnit.engineInfo.Add(m_EngineGainInfo, false);
        m_myUnit.shieldInfo.Add(shieldGainInfo, false);
    }

    public void MC_WriteInfoText(PartInfoCollector collector)
    {
        m_Info.ToInfoText(collector);
        m_EngineGainInfo.ToInfoText(collector);
        shieldGainInfo.ToInfoText(collector);
    }
}
