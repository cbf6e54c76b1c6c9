namespace Game;

/// <summary>An escort that goes along with its side but never ahead of it, and stops for enemies without fighting them.</summary>
public sealed class QXUnitAI_Guard : QXUnitAI
{
    private LaneLead lead = null!;

    public override bool IsStartCruiseModeFreeAttack() => PeekCmd() == QXMove;

    protected override void OnInit() =>
        lead = new LaneLead(firstLookAfter: 1.5f, distance: 300, fieldHalfHeight: QXConst.battleFaraway, leadsAlone: true);

    public override void UnitAttack(Unit target)
    {
        unit.targetLocked = null;
        Halt();
    }

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        lead.Update(this);
        m_AttackTargetUnit = _DetectTarget_Guard(attackDistance) ?? CanAttckEnemyBaseOrTurret();
        return StopOrGoOn(m_AttackTargetUnit != null || lead.isFirst);
    }

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        m_AttackTargetUnit = _DetectTarget_Guard(attackDistance);
        return StopOrGoOn(m_AttackTargetUnit != null);
    }

    /// <summary>The foremost enemy that is no farther ahead than its reach; the width of the lane doesn't count.</summary>
    private Unit? _DetectTarget_Guard(float range)
    {
        for (var node = enemies?.First; node is not null; node = node.Next)
        {
            if (!IsOnField(node.Value)) continue;
            var enemy = node.Value.unit;
            if (IsFrontOf(enemy.position.y, -(enemy.boundRadius + range + unit.boundRadius))) return enemy;
        }
        return null;
    }
}
