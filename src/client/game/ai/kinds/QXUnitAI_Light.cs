namespace Game;

/// <summary>Goes for the foremost enemy of its lane, however far away, and fires from a distance.</summary>
public sealed class QXUnitAI_Light : QXUnitAI
{
    private const float range = 1000;

    /// <summary>So far behind it, enemies still count.</summary>
    private const float behind = 300;

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        var target = m_AttackTargetUnit = _DetectTargetLight(m_AttackTargetUnit) ?? CanAttckEnemyBaseOrTurret();
        if (target == null) return true;
        if (!KestDir2D.DistanceLessThan(unit.position, target.position, range))
        {
            AdvanceTo(target.position.y);
            return true;
        }
        unit.AimTarget(target);
        return StandAndFire(true);
    }

    private Unit? _DetectTargetLight(Unit? current)
    {
        if (current != null && current.isAlive) return current;
        for (var node = enemies?.First; node is not null; node = node.Next)
            if (IsOnField(node.Value) && !IsFrontOf(node.Value.unit.position.y, behind)) return node.Value.unit;
        return null;
    }
}
