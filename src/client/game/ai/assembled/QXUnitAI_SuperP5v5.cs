namespace Game;

/// <summary>Steers the units of a fleet that fights another one: they drive in, stop for what comes near, then hunt.</summary>
public sealed class QXUnitAI_SuperP5v5 : SuperUnitAI
{
    /// <summary>The ship's place in the formation; from 3 on in the back.</summary>
    public int arraySlotIndex;

    public override float attackDistance => attackDistanceSpecified > 0 ? attackDistanceSpecified : arraySlotIndex < 3 ? 800 : 1400;
    protected override float keepDistance => attackDistance + 200;

    public override Unit? FindTargetQX(float distance) => UnitManager.GetNearestUnit(unit, 1 - unit.playerId, distance, false, null);

    /// <summary>Ends as soon as nothing is near.</summary>
    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        m_AttackTargetUnit = _SuperDetectTarget(m_AttackTargetUnit, attackDistance, keepDistance);
        if (m_AttackTargetUnit == null) return false;
        UnitAttack(m_AttackTargetUnit);
        return true;
    }
}
