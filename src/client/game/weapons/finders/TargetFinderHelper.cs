namespace Game;

/// <summary>The geometry of aiming that all finders share. A speed of 0 only asks whether the shooter is on target.</summary>
public static partial class TargetFinderHelper
{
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
}
