namespace Game;

/// <summary>The geometry of aiming that all finders share. A speed of 0 only asks whether the shooter is on target.</summary>
public static class TargetFinderHelper
{
    /// <summary>The square of the distance up to which a script's search takes a target, whatever its reach.</summary>
    private const float farthestSquared = 999999;

    /// <summary>A locked target counts as aimed at within so many degrees.</summary>
    private const float lockedAngle = 5;

    /// <summary>How exactly a target must be aimed at: within a radius around its middle, or within an angle.</summary>
    public static void CalcAimRadius(Unit? target, out float targetRadius, out float targetAngleDiff)
    {
        (targetRadius, targetAngleDiff) = (0, 0);
        if (target == null) return;
        if (target.isVeryLarge) targetRadius = target.boundRadius * EngineRandom.Range(0f, 0.4f);
        else targetAngleDiff = target.unitSize <= UnitSize.Small ? 0.5f : 2;
    }

    /// <summary>Turns a scene object by this frame's step.</summary>
    public static bool RotateToTarget(Vector3 targetPos, float targetRadius, float targetAngleDiff, SceneObject shooter, float rotateSpeed)
    {
        var heading = shooter.angle;
        if (Turn(ref heading, targetPos - shooter.position, rotateSpeed)) shooter.angles = new Vector3(0, 0, heading);
        return IsAimInTarget(targetPos, targetRadius, targetAngleDiff, shooter);
    }

    /// <summary>Turns a heading; what it tells is true from the next frame on.</summary>
    public static bool RotateToTarget(
        ref float heading, Vector3 targetPos, float targetRadius, float targetAngleDiff, float rotateSpeed, Vector3 shooterPos)
    {
        var before = heading;
        Turn(ref heading, targetPos - shooterPos, rotateSpeed);
        return IsOnTarget(targetPos, targetRadius, targetAngleDiff, shooterPos, Angle.Direction(before), before);
    }

    /// <summary>Turns a whole unit; what it tells is true from the next frame on.</summary>
    public static bool RotateToTarget(Vector3 targetPos, float targetRadius, float targetAngleDiff, Unit unit, float rotateSpeed)
    {
        var before = unit.rotateZ;
        if (Turn(ref unit.rotateZ, targetPos - unit.position, rotateSpeed))
        {
            unit.sceneObject.angles = new Vector3(0, 0, unit.rotateZ);
            unit.up = unit.sceneObject.up;
        }
        return IsOnTarget(targetPos, targetRadius, targetAngleDiff, unit.position, unit.up, before);
    }

    public static bool IsAimInTarget(Vector3 targetPos, float targetRadius, float targetAngleDiff, SceneObject shooter) =>
        IsOnTarget(targetPos, targetRadius, targetAngleDiff, shooter.position, shooter.up, shooter.angle);

    public static bool IsAimInTarget(Vector3 targetPos, float targetRadius, float targetAngleDiff, Vector3 shooterPos,
        Vector3 shooterDir) =>
        IsOnTarget(targetPos, targetRadius, targetAngleDiff, shooterPos, shooterDir, Angle.Of(shooterDir));

    private static bool Turn(ref float heading, Vector3 way, float rotateSpeed)
    {
        if (rotateSpeed <= 0) return false;
        KestDir2D.RotateToAngle(Angle.Of(way), rotateSpeed * Time.step, ref heading);
        return true;
    }

    private static bool IsOnTarget(Vector3 targetPos, float radius, float angleDiff, Vector3 from, Vector2 facing, float heading) =>
        radius > 0
        ? KestMath2D.RayIntersectionCircle(from, facing, targetPos, radius)
        : MathF.Abs(Angle.Between(heading, Angle.Of(targetPos - from))) <= angleDiff;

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
