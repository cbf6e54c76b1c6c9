/*
 * Groups static helpers for turning a shooter towards a target and testing its aim. The radius and
 * angle that CalcAimRadius gives out are the tolerances that the other methods take as parameters.
 */
namespace Game;

/// <summary>The geometry of aiming that all finders share.</summary>
public static partial class TargetFinderHelper
{
    /// <summary>How exactly a target must be aimed at: within a radius around its middle, or within an angle.</summary>
    public static void CalcAimRadius(Unit? target, out float targetRadius, out float targetAngleDiff) => throw new NotImplementedException();

    public static bool RotateToTarget(Vector3 targetPos, float targetRadius, float targetAngleDiff, SceneObject shooter, float rotateSpeed) => throw new NotImplementedException();

    /// <summary>
    /// The heading is passed by reference, so the caller keeps the angle between calls and no scene
    /// object is needed.
    /// </summary>
    public static bool RotateToTarget(
        ref float heading, Vector3 targetPos, float targetRadius, float targetAngleDiff, float rotateSpeed, Vector3 shooterPos) => throw new NotImplementedException();

    public static bool RotateToTarget(Vector3 targetPos, float targetRadius, float targetAngleDiff, Unit unit, float rotateSpeed) => throw new NotImplementedException();
    public static bool IsAimInTarget(Vector3 targetPos, float targetRadius, float targetAngleDiff, SceneObject shooter) => throw new NotImplementedException();
    /// <summary>
    /// Takes position and direction as plain vectors, for aiming that has no scene object to read
    /// them from.
    /// </summary>
    public static bool IsAimInTarget(Vector3 targetPos, float targetRadius, float targetAngleDiff, Vector3 shooterPos, Vector3 shooterDir) => throw new NotImplementedException();
    /// <summary>
    /// The result can be null, so check it before relying on aimOffset.
    /// </summary>
    public static Unit? FindTarget_MissileAutoGuide(Vector3 myPos, int playerId, int channel, out Vector3 aimOffset) => throw new NotImplementedException();
}
