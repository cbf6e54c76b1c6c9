/*
 * Feeds the hull's values into the sums of its unit and connects the hull to the unit's commands
 * for turning, moving and aiming. MC_CalAttributeAtPart serves a hull that is a part of its own,
 * MC_CalAttributeAtUnit one that stands for a whole simple unit; both end in AddTo. The sums reach
 * the engine only when EngineMainInfo.Apply runs afterwards. For display, MC_WriteInfoText reads
 * the unit's sums, or builds temporary ones if there is no unit.
 */
namespace Game;

/// <content>What the hull gives to its unit at a recalculation, and what it shows of it.</content>
public partial class MainFrame
{
    public void MC_CalAttributeAtPart()
    {
        part = sceneObject.Get<Part>()!;
        m_myUnit = part.unit;
        var (values, levelUp, starUp) = partAttributes;
        unitSubInfo.Load(values, levelUp, starUp, part);
        engineSubInfo.Load(values, levelUp, starUp, part);
        shieldSubInfo.Load(values, levelUp, starUp, part);
        if (m_myUnit != null) AddTo(m_myUnit, isShieldMain: false);
    }

    public void MC_CalAttributeAtUnit()
    {
        var unit = sceneObject.Get<Unit>()!;
        m_myUnit = unit;
        part = sceneObject.Get<Part>()!;
        var (values, levelUp, starUp) = SimpleUnitAttributes(unit, PartType.MainFrame);
        shieldSubInfo.Load(values, levelUp, starUp, part);
        unitSubInfo.Load(values, levelUp, starUp, part);
        engineSubInfo.Load(values, levelUp, starUp, part);
        AddTo(unit, isShieldMain: true);
        unit.RegAimTarget(AimTarget, true);
        // The calculation can run again on the same hull, so the old finder is released before its
        // field is overwritten.
        if (Alive(unitTargetFinder)) unitTargetFinder.OnDelete();
        unitTargetFinder = TargetFinders.ForUnit(SimpleUnitDefine.GetUnitTargetFinder(unit.unitName));
        if (Alive(unitTargetFinder)) unitTargetFinder.OnNew(unit);
    }

    /// <summary>
    /// The hull is the main source of general and engine values in both cases, but of the shield
    /// only when it stands for a whole unit.
    /// </summary>
    private void AddTo(Unit unit, bool isShieldMain)
    {
        // OnDestroy takes back these registrations and that of AimTarget; a new one added here
        // needs its counterpart there.
        unit.RegFaceTo(FaceTo, true);
        unit.RegMoveTo(MoveTo, true);
        unit.mainInfo.LoadChar(part);
        unit.engineInfo.LoadChar(part);
        unit.mainInfo.Add(unitSubInfo, true);
        unit.engineInfo.Add(engineSubInfo, true);
        unit.shieldInfo.Add(shieldSubInfo, isShieldMain);
    }

    public void MC_WriteInfoText(PartInfoCollector collector)
    {
        var (main, move) = m_myUnit != null ? (m_myUnit.mainInfo, m_myUnit.engineInfo) : ValuesForShow();
        main.ToInfoText(collector);
        move.ToInfoText(collector);
    }

    /// <summary>
    /// Goes through the same shares as AddTo, but into fresh objects, with the base values looked
    /// up by the name of the hull. No unit is changed by it.
    /// </summary>
    private (UnitMainInfo, EngineMainInfo) ValuesForShow()
    {
        var main = new UnitMainInfo();
        var move = new EngineMainInfo();
        main.LoadInfo(PartDefine.GetInfo(name), null);
        main.Add(unitSubInfo, true);
        main.LoadChar(part);
        move.LoadInfo(PartDefine.GetInfoEngine(name));
        move.LoadChar(part);
        move.Add(engineSubInfo, true);
        return (main, move);
    }
}
