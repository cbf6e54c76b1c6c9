/*
 * Gives scripts one place for vectors, headings and turns, and leaves nearly all of the
 * mathematics to KestDir2D. Angles and direction vectors are both accepted, often by overloads of
 * one name, so the argument types decide which is called. The turning methods change the angle or
 * scene object they are given and report whether it has arrived, so they are meant to be called
 * again until they return true.
 */
namespace Game;

/// <content>Headings and turns as scripts know them; see <see cref="KestDir2D"/>.</content>
public static partial class QXUtils
{
    /// <summary>
    /// Returns a new vector with x and y kept and z replaced; the argument stays as it was.
    /// </summary>
    public static Vector3 Z(Vector3 v, float z) => new(v.x, v.y, z);
    public static Vector3 Z1(Vector3 v) => Z(v, 1);
    public static Vector3 Z0(Vector3 v) => Z(v, 0);
    public static Vector3 V2toV3(Vector2 v) => v;
    public static Vector2 V3toV2(Vector3 v) => v;

    public static float DirToAngle(Vector2 dir) => KestDir2D.DirToAngle(dir);
    public static Vector3 DirToEulerAnglesVector(Vector2 dir) => KestDir2D.DirToEulerAnglesVector(dir);
    public static Vector3 AngleToDir(float angle) => KestDir2D.AngleToDir(angle);
    public static bool IsSameDir(Vector2 dir1, Vector2 dir2) => KestDir2D.IsSameDir(dir1, dir2);
    public static bool IsAlmostSameDir(Vector2 dir1, Vector2 dir2) => KestDir2D.IsAlmostSameDir(dir1, dir2);
    public static bool IsSameDir(Vector2 dir, float angle) => KestDir2D.IsSameDir(dir, angle);
    public static Vector3 Up(SceneObject transform) => transform.up;
    public static float UpAngle(SceneObject transform) => DirToAngle(transform.up);
    public static float CalAngle(Vector2 dir, float angle) => KestDir2D.CalAngle(dir, angle);
    public static float CalAngle(Vector2 dir1, Vector2 dir2) => KestDir2D.CalAngle(dir1, dir2);
    public static float CalAngle2(Vector2 dir1, Vector2 dir2) => KestDir2D.CalAngle2(dir1, dir2);
    public static bool AtLeftOrRight(Vector2 dir1, Vector2 dir2) => KestDir2D.AtLeftOrRight(dir1, dir2);

    /// <summary>Turns at a speed in degrees a second; true when it has arrived.</summary>
    public static bool RotateToDir(Vector2 dir, ref float angle, float speed) => KestDir2D.RotateToDir(dir, Time.step * speed, ref angle);

    /// <summary>
    /// Hands the speed on as it is, while the overload with a ref angle multiplies it by Time.step
    /// first.
    /// </summary>
    public static bool RotateToDir(Vector2 dir, SceneObject transform, float speed) => KestDir2D.RotateToDir(dir, transform, speed);

    /// <summary>
    /// The turn comes first, since || evaluates its left side first; only if that reports no
    /// arrival is the remaining angle measured. A rest below angleDiffThresHold then counts as
    /// arrived, whichever side it lies on.
    /// </summary>
    public static bool RotateToDir(float angle, SceneObject transform, float speed) =>
        KestDir2D.RotateToDir(angle, transform, speed) || MathF.Abs(Angle.Between(transform.angle, angle)) < KestMath.angleDiffThresHold;

    public static bool RotateToDir2(Vector2 dir, SceneObject transform, float speed, out bool leftOrRight) =>
        KestDir2D.RotateToDir2(dir, transform, speed, out leftOrRight);

    /// <summary>Where a bullet meets a unit that keeps its heading at its full speed.</summary>
    public static Vector3 ShootPointHit(SceneObject gun, Unit target, float bulletSpeed) =>
        target.inMoving
            ? AttackUtils.Meet(gun.position, target.position, target.up, target.engine.moveSpeed, bulletSpeed)
            : target.position;
}
