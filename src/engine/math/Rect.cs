/*
 * Describes an upright rectangle by corner and size, and derives its edges, centre and tests from
 * these.
 */
namespace Orrery;

/// <summary>An upright rectangle, given by its lower left corner and its size.</summary>
public readonly record struct Rect(float x, float y, float width, float height)
{
    public float xMin => x;
    public float yMin => y;
    public float xMax => x + width;
    public float yMax => y + height;
    public Vector2 center => new(x + width / 2, y + height / 2);
    public Vector2 size => new(width, height);

    /// <summary>
    /// Left and lower edges belong to it, right and upper ones don't, so a point between two
    /// adjoining rectangles is in one.
    /// </summary>
    public bool Contains(Vector2 point) => point.x >= xMin && point.x < xMax && point.y >= yMin && point.y < yMax;
    /// <summary>
    /// Rectangles that merely touch don't overlap.
    /// </summary>
    public bool Overlaps(Rect other) => other.xMin < xMax && xMin < other.xMax && other.yMin < yMax && yMin < other.yMax;

    public static Rect FromEdges(float xMin, float yMin, float xMax, float yMax) => new(xMin, yMin, xMax - xMin, yMax - yMin);
}
