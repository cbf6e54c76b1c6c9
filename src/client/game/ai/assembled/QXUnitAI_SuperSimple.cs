/*
 * Marches until FindFirstTarget finds an enemy within attackDistance, then halts through the
 * inherited UnitAttack; a free attack only turns the unit and doesn't drive it.
 */
namespace Game;

/// <summary>Steers assembled units that stop at the first enemy and never chase.</summary>
public sealed class QXUnitAI_SuperSimple : SuperUnitAI
{
    public override float attackDistance => attackDistanceSpecified > 0 ? attackDistanceSpecified : 1200;

    public override bool IsStartCruiseModeFreeAttack() => PeekCmd() == QXMove;

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        m_AttackTargetUnit = isStarting ? null : FindFirstTarget(attackDistance);
        if (m_AttackTargetUnit != null) UnitAttack(m_AttackTargetUnit);
        else Advance();
        return true;
    }

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        // A living target beyond attackDistance is given up at the next look, and the nearest
        // enemy within battleAllSearchDis is taken.
        m_AttackTargetUnit = _SuperDetectTarget(m_AttackTargetUnit, QXConst.battleAllSearchDis, attackDistance);
        if (m_AttackTargetUnit != null) Face(m_AttackTargetUnit);
        else UnitIdle();
        return true;
    }
}
