/*
 * Brings a part's shield, unit and engine values into the infos of its unit. MC_CalAttributeAtPart
 * loads the three sub infos and adds them, while MC_CalAttributeAtUnit only enables the shield and
 * calls LoadChar. MC_WriteInfoText shows the unit's shield values or, without a unit, works them
 * out from shieldSubInfo, which must be loaded by then.
 */
namespace Game;

/// <summary>The shield generator: without one a unit has no shield.</summary>
public class ShieldGen : PartImp
{
    public Unit? m_myUnit;
    public readonly ShieldSubInfo shieldSubInfo = new();
    public readonly UnitSubInfo unitSubInfo = new();
    public readonly EngineSubInfo engineSubInfo = new();
    public float genericLevel;

    public void MC_CalAttributeAtPart()
    {
        var part = sceneObject.Get<Part>()!;
        m_myUnit = part.unit;
        genericLevel = part.genericLevel;
        var (values, levelUp, starUp) = partAttributes;
        unitSubInfo.Load(values, levelUp, starUp, part);
        engineSubInfo.Load(values, levelUp, starUp, part);
        shieldSubInfo.Load(values, levelUp, starUp, part);
        // The sub infos are loaded even without a unit, since MC_WriteInfoText uses shieldSubInfo
        // in just that case.
        if (m_myUnit == null) return;
        m_myUnit.shieldInfo.ShieldEnable();
        m_myUnit.shieldInfo.LoadChar(part);
        m_myUnit.mainInfo.Add(unitSubInfo, false);
        m_myUnit.engineInfo.Add(engineSubInfo, false);
        // Only the shield values go in as main ones; those for unit and engine are additions.
        m_myUnit.shieldInfo.Add(shieldSubInfo, true);
    }

    public void MC_CalAttributeAtUnit()
    {
        var part = sceneObject.Get<Part>()!;
        // Here the unit is looked for on the same scene object as the part, not taken from the
        // part.
        m_myUnit = sceneObject.Get<Unit>();
        genericLevel = part.genericLevel;
        if (m_myUnit == null) return;
        m_myUnit.shieldInfo.ShieldEnable();
        m_myUnit.shieldInfo.LoadChar(part);
    }

    public void MC_WriteInfoText(PartInfoCollector collector)
    {
        var info = m_myUnit != null ? m_myUnit.shieldInfo : new ShieldMainInfo();
        if (m_myUnit == null)
        {
            var part = sceneObject.Get<Part>()!;
            info.LoadChar(part);
            info.Add(shieldSubInfo, true);
            // With neither shield nor unit, Apply only forms the totals that the text needs.
            info.Apply(null, null, part.genericLevel);
        }
        info.ToInfoText(collector);
    }
}
