namespace Game;

/// <content>Searches that belong to no finder: that of scripts, and that of missiles.</content>
public static partial class TargetFinderHelper
{
    /// <summary>The square of the distance up to which a script's search takes a target, whatever its reach.</summary>
    private const float farthestSquared = 999999;

    /// <summary>A locked target counts as aimed at within so many degrees.</summary>
    private const float lockedAngle = 5;

    /// <summary>
    /// Of the enemies in reach, the nearest one in the arc and the one that takes the least turn. A locked one is the only choice.
    /// </summary>
    public static void FindTarget(
        SceneObject shooter, Unit myUnit, float attackDistance, Unit? targetLocked, out Unit? target,
        out Unit? targetRotateLeast, float angleRange)
    {
        (target, targetRotateLeast) = (null, null);
        if (targetLocked != null)
        {
            if (Vector3.Distance(targetLocked.position, shooter.position) >= attackDistance) return;
            if (TurnTo(targetLocked, shooter) < lockedAngle) target = targetLocked;
            else targetRotateLeast = targetLocked;
            return;
        }

        var nearest = farthestSquared;
        var leastTurn = float.PositiveInfinity;
        foreach (var unit in UnitManager.allUnits)
        {
            var distance = (unit.position - shooter.position).lengthSquared;
            if (unit.playerId == myUnit.playerId || distance >= attackDistance * attackDistance) continue;
            var turn = TurnTo(unit, shooter);
            if (turn < angleRange / 2 && distance < nearest) (target, nearest) = (unit, distance);
            if (turn < leastTurn) (targetRotateLeast, leastTurn) = (unit, turn);
        }
    }

    /// <summary>Degrees in space between where the shooter faces and a unit.</summary>
    private static float TurnTo(Unit unit, SceneObject shooter)
    {
        var way = (unit.position - shooter.position).normalized;
        return way == Vector3.zero ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(shooter.up, way), -1, 1)));
    }

    /// <summary>What a missile that guides itself flies to on a lane, and how far beside its middle.</summary>
    public static Unit? FindTarget_MissileAutoGuide(Vector3 myPos, int playerId, int channel, out Vector3 aimOffset)
    {
        aimOffset = default;
        if (channel < 0) return null;
        var target = QXBattle.isBattleQX ? Foremost(1 - playerId, channel) : Nearest(myPos, 1 - playerId, channel);
        if (target != null) aimOffset = new Vector3(0, target.boundRadius);
        return target;
    }

    private static Unit? Foremost(int playerId, int channel)
    {
        foreach (var ai in QXBattle.chlUnits![playerId][channel])
            if (IsOnField(ai)) return ai.unit;
        var turret = QXBattle.GetBaseTurret(playerId, channel);
        return turret != null ? turret : QXBattle.GetBase(playerId, channel);
    }

    private static Unit? Nearest(Vector3 from, int playerId, int channel)
    {
        Unit? nearest = null;
        var best = float.PositiveInfinity;
        foreach (var ai in QXBattle.chlUnits![playerId][channel])
        {
            if (!IsOnField(ai)) continue;
            var distance = (ai.unit.position - from).lengthSquared;
            if (distance < best) (nearest, best) = (ai.unit, distance);
        }
        return nearest;
    }

    private static bool IsOnField(QXUnitAI ai) =>
        ai.unit != null && ai.unit.isAlive && MathF.Abs(ai.unit.position.y) <= QXConst.battleFaraway;
}
