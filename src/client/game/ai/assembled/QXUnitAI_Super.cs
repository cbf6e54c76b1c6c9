/*
 * Drives an assembled unit up its lane and leaves the firing to its weapons. Each move frame
 * updates lead and then picks: march out of the start area, stop for a target in range, or go for
 * the base. GoForBase locks onto a base or turret it can attack, and otherwise advances unless the
 * unit is a guard too far ahead.
 */
namespace Game;

/// <summary>Steers assembled units on a lane. One that can guard waits for the others when it is far ahead.</summary>
public class QXUnitAI_Super : SuperUnitAI
{
    private const int fewEnemies = 9;

    private LaneLead lead = null!;

    public override float attackDistance => attackDistanceSpecified > 0 ? attackDistanceSpecified : 900;

    protected override bool isFreeToTurn => base.isFreeToTurn || UnitManager.GetUnits(1 - player).Count <= fewEnemies;

    public override bool IsStartCruiseModeFreeAttack() => PeekCmd() == QXMove;

    /// <summary>Counts from its middle, not from its edge.</summary>
    public override bool IsTargetInRange(float searchRange) => base.IsTargetInRange(searchRange - unit.boundRadius);

    /// <summary>
    /// With leadsAlone false, a guard without others on its lane doesn't wait.
    /// </summary>
    protected override void OnInit() =>
        lead = new LaneLead(firstLookAfter: 3, distance: 500, fieldHalfHeight: QXConst.battleQXBasePosY, leadsAlone: false);

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        lead.Update(this);
        if (isStarting) Advance();
        else if (IsTargetInRange(attackDistance)) Stand(null);
        else GoForBase();
        return true;
    }

    private void GoForBase()
    {
        m_AttackTargetUnit = CanAttckEnemyBaseOrTurret();
        if (m_AttackTargetUnit != null) Stand(m_AttackTargetUnit);
        else if (lead.isFirst && unit.skillList.Get("PartGuardModule") is not null) Halt();
        else Advance();
    }

    private void Stand(Unit? target)
    {
        // Null drops an earlier lock, so the weapons choose for themselves.
        unit.targetLocked = target;
        Halt();
    }
}
