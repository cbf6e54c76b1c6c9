/*
 * Keeps an object's own position, angles and scale, and works out its world matrix from them and
 * the parent's only when it is asked for. Setters change the own values and call Invalidate, which
 * marks the object and what hangs below it as out of date. The next read of worldMatrix runs
 * Refresh, which reads the parent's matrix first and so climbs as far up as needed. Vectors count
 * as rows here, so a world matrix is the own matrix times the parent's.
 */
using System.Numerics;

namespace Orrery;

/// <content>Its place, turn and size, in its parent and in the world.</content>
public sealed partial class SceneObject
{
    private Vector3 ownPosition;
    private Vector3 ownAngles;
    private Vector3 ownScale = Vector3.one;
    /// <summary>
    /// Sine and cosine of ownAngles.z, renewed in the localAngles setter; the starting 0 and 1
    /// match an angle of 0.
    /// </summary>
    private float sin;
    private float cos = 1;
    private Matrix4x4 world = Matrix4x4.Identity;
    /// <summary>
    /// Sum of the z angles from the root down, not wrapped: 20 below a parent at 350 gives 370. It
    /// is a valid heading only while worldIsFlat holds.
    /// </summary>
    private float worldTurn;
    private bool worldIsFlat = true;
    private bool worldIsKnown;

    public Vector3 localPosition
    {
        get
        {
            if (uiRect is not null) uiRect.Settle();
            return ownPosition;
        }
        set
        {
            // A rectangle is told even of an equal value; only an object without one returns
            // early.
            if (uiRect is not null) uiRect.MoveTo(value);
            else if (ownPosition == value) return;
            ownPosition = value;
            Invalidate();
        }
    }

    /// <summary>The rectangle has worked out where the object stands.</summary>
    internal void PlaceInPlane(Vector2 place)
    {
        // Writes the field directly, so the rectangle doesn't get a MoveTo for its own result; z
        // stays as it was.
        if (ownPosition.x == place.x && ownPosition.y == place.y) return;
        ownPosition = new Vector3(place.x, place.y, ownPosition.z);
        Invalidate();
    }

    /// <summary>Euler angles in degrees, read back exactly as written; z turns counter-clockwise.</summary>
    public Vector3 localAngles
    {
        get => ownAngles;
        set
        {
            if (ownAngles == value) return;
            ownAngles = value;
            (sin, cos) = MathF.SinCos(value.z * Angle.radians);
            Invalidate();
        }
    }

    public Vector3 localScale
    {
        get => ownScale;
        set
        {
            if (ownScale == value) return;
            ownScale = value;
            Invalidate();
        }
    }

    public float localAngle
    {
        get => ownAngles.z;
        set => localAngles = new Vector3(ownAngles.x, ownAngles.y, value);
    }

    public Vector3 position
    {
        get
        {
            if (parent is null) return localPosition;
            ref readonly var m = ref worldMatrix;
            return new Vector3(m.M41, m.M42, m.M43);
        }
        set => localPosition = parent is null ? value : parent.ToLocal(value);
    }

    /// <summary>The heading in the world, in degrees: 0 along +y, counter-clockwise.</summary>
    public float angle
    {
        get => parent is null ? ownAngles.z : angles.z;
        // Sets the world's x and y angles to 0 too, whereas localAngle keeps the own ones.
        set => angles = new Vector3(0, 0, value);
    }

    public Vector3 angles
    {
        get
        {
            if (parent is null) return ownAngles;
            // This read has to come before worldIsFlat and worldTurn, because it is what brings
            // them up to date.
            ref readonly var m = ref worldMatrix;
            return worldIsFlat ? new Vector3(0, 0, worldTurn) : Turn(m);
        }
        set
        {
            // In the plane a subtraction is enough: 90 in the world below a parent at 30 becomes
            // 60. Otherwise the parent's turn, without its scale, is taken off by its inverse.
            if (parent is null) localAngles = value;
            else if (value.x == 0 && value.y == 0 && parent.isFlat) localAngles = new Vector3(0, 0, value.z - parent.angle);
            else localAngles = Turn(Rotation(value) * Inverse(Rotation(parent.angles)));
        }
    }

    public Vector3 worldScale
    {
        get
        {
            // Multiplied axis by axis up to the root on each read, without regard to turns.
            if (parent is null) return ownScale;
            var above = parent.worldScale;
            return new Vector3(above.x * ownScale.x, above.y * ownScale.y, above.z * ownScale.z);
        }
    }

    /// <summary>Where its own +y points in the world; setting it turns the object in the plane.</summary>
    public Vector3 up
    {
        get => Direction(Vector3.up).normalized;
        set => angle = Angle.Of(value);
    }

    public Vector3 right => Direction(Vector3.right).normalized;

    /// <summary>Carries a point from its own space to the world.</summary>
    public Vector3 ToWorld(Vector3 point) => Apply(worldMatrix, point, 1);

    /// <summary>Carries a point from the world to its own space.</summary>
    public Vector3 ToLocal(Vector3 point) => Apply(Inverse(worldMatrix), point, 1);

    /// <summary>Carries a direction from its own space to the world, with turn and scale.</summary>
    public Vector3 Direction(Vector3 local) => Apply(worldMatrix, local, 0);

    private bool isFlat
    {
        get
        {
            _ = worldMatrix;
            return worldIsFlat;
        }
    }

    internal ref readonly Matrix4x4 worldMatrix
    {
        get
        {
            if (!worldIsKnown) Refresh();
            return ref world;
        }
    }

    internal void Invalidate()
    {
        // Refresh makes the parent's matrix known too, so below an unknown object nothing is known
        // and the walk can stop. Colliders thus hear of the first change after a read, not of
        // those that follow it.
        if (!worldIsKnown) return;
        worldIsKnown = false;
        for (var collider = firstCollider; collider is not null; collider = collider.nextOnObject) collider.NoteMove();
        foreach (var child in childList) child.Invalidate();
    }

    private void Refresh()
    {
        // Has to run before the flag is set: a PlaceInPlane during it then finds the matrix
        // unknown, and its Invalidate does nothing.
        if (uiRect is not null) uiRect.Settle();
        worldIsKnown = true;
        var flat = ownAngles.x == 0 && ownAngles.y == 0;
        if (parent is null)
        {
            worldIsFlat = flat;
            worldTurn = ownAngles.z;
            world = Local(flat);
            return;
        }
        ref readonly var above = ref parent.worldMatrix;
        worldIsFlat = flat && parent.worldIsFlat;
        worldTurn = parent.worldTurn + ownAngles.z;
        if (worldIsFlat) RefreshFlat(above);
        else world = Local(flat) * above;
    }

    // Nearly all objects only turn about z; this saves three quarters of the product.
    private void RefreshFlat(in Matrix4x4 above)
    {
        // The upper left block of scale times turn: at 90 degrees with scale (2, 3) it is a = 0, b
        // = 2, c = -3, d = 0.
        float a = cos * ownScale.x, b = sin * ownScale.x, c = -sin * ownScale.y, d = cos * ownScale.y;
        world.M11 = a * above.M11 + b * above.M21;
        world.M12 = a * above.M12 + b * above.M22;
        world.M21 = c * above.M11 + d * above.M21;
        world.M22 = c * above.M12 + d * above.M22;
        world.M33 = ownScale.z * above.M33;
        world.M41 = ownPosition.x * above.M11 + ownPosition.y * above.M21 + above.M41;
        world.M42 = ownPosition.x * above.M12 + ownPosition.y * above.M22 + above.M42;
        world.M43 = ownPosition.z * above.M33 + above.M43;
        // An earlier refresh with a tilt may have left values here. The fourth column needs no
        // write, as it keeps 0, 0, 0, 1 from the start.
        world.M13 = world.M23 = world.M31 = world.M32 = 0;
    }

    private Matrix4x4 Local(bool flat)
    {
        var m = flat ? new Matrix4x4(cos, sin, 0, 0, -sin, cos, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1) : Rotation(ownAngles);
        // Scale comes first, along the object's own axes, then the turn. The position is written
        // in afterwards, so neither affects it.
        m = Matrix4x4.CreateScale(ownScale.x, ownScale.y, ownScale.z) * m;
        m.M41 = ownPosition.x;
        m.M42 = ownPosition.y;
        m.M43 = ownPosition.z;
        return m;
    }

    /// <summary>
    /// SetParent calls this once the new parent is in place, since all three values are converted
    /// against that parent.
    /// </summary>
    private void SetWorld(Vector3 place, Vector3 turn, Vector3 size)
    {
        position = place;
        angles = turn;
        var above = parent?.worldScale ?? Vector3.one;
        localScale = new Vector3(Share(size.x, above.x), Share(size.y, above.y), Share(size.z, above.z));
    }

    /// <summary>
    /// A size of 6 below a parent of 2 gives 3; below a parent of 0 it gives 0 instead of infinity.
    /// </summary>
    private static float Share(float whole, float part) => part == 0 ? 0 : whole / part;

    /// <summary>
    /// Turns about z, then x, then y; Turn relies on this order to read the angles back.
    /// </summary>
    private static Matrix4x4 Rotation(Vector3 angles) =>
        Matrix4x4.CreateRotationZ(angles.z * Angle.radians)
        * Matrix4x4.CreateRotationX(angles.x * Angle.radians)
        * Matrix4x4.CreateRotationY(angles.y * Angle.radians);

    private static Vector3 Turn(Matrix4x4 m)
    {
        // Normalizing the rows takes the scale out, so that only the turn is left.
        var x = new Vector3(m.M11, m.M12, m.M13).normalized;
        var y = new Vector3(m.M21, m.M22, m.M23).normalized;
        var z = new Vector3(m.M31, m.M32, m.M33).normalized;
        // Rounding can push the sine just past 1, where Asin would give NaN. x comes back between
        // -90 and 90, so other angles may return as a different triple.
        return new Vector3(MathF.Asin(Math.Clamp(-z.y, -1, 1)), MathF.Atan2(z.x, z.z), MathF.Atan2(x.y, y.y)) * Angle.degrees;
    }

    /// <summary>
    /// A matrix flattened by a zero scale has no inverse; the zero matrix then makes ToLocal return
    /// the origin.
    /// </summary>
    private static Matrix4x4 Inverse(Matrix4x4 m) => Matrix4x4.Invert(m, out var inverse) ? inverse : default;

    /// <summary>
    /// With w = 1 the translation in the fourth row counts, as for points; with w = 0 it drops out,
    /// as for directions.
    /// </summary>
    private static Vector3 Apply(in Matrix4x4 m, Vector3 v, float w) => new(
        v.x * m.M11 + v.y * m.M21 + v.z * m.M31 + w * m.M41,
        v.x * m.M12 + v.y * m.M22 + v.z * m.M32 + w * m.M42,
        v.x * m.M13 + v.y * m.M23 + v.z * m.M33 + w * m.M43);
}
