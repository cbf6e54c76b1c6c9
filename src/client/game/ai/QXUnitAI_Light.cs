namespace Game;

/// <summary>Goes for the foremost enemy of its lane, however far away, and fires from a distance.</summary>
public sealed class QXUnitAI_Light : QXUnitAI
{
    private const float range = 1000;

    /// <summary>How far behind the ship an enemy still counts.</summary>
    private const float behind = 300;

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        var target = _DetectTargetLight(m_AttackTargetUnit) ?? CanAttckEnemyBaseOrTurret();
        m_AttackTargetUnit = target;
        if (target == null) return true;
        if (KestDir2D.DistanceSqr(unit.position, target.position) > range * range)
        {
            unit.MoveTo(new Vector3(unit.sceneObject.position.x, target.position.y, 0.5f));
            return true;
        }
        unit.AimTarget(target);
        return StandAndFire(true);
    }

    private Unit? _DetectTargetLight(Unit? current)
    {
        if (current != null && current.isAlive) return current;
        for (var node = enemies?.First; node is not null; node = node.Next)
        {
            if (node.Value == null || node.Value.unit.Living() is not { isAlive: true } enemy) continue;
            if (MathF.Abs(enemy.position.y) <= QXConst.battleFaraway && !IsFrontOf(enemy.position.y, behind)) return enemy;
        }
        return null;
    }
}
