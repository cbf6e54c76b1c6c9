using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Orrery;

/// <content>Pictures with four corners, and sprites that are cut into nine.</content>
public sealed partial class QuadBatch
{
    private static readonly Vector2[] wholePicture = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];

    /// <summary>Adds an upright rectangle; the part of the picture is given in its pixels, from below.</summary>
    internal void Add(Rect place, Rect part, Color color)
    {
        var (across, up) = (MathF.Abs(place.width / part.width), MathF.Abs(place.height / part.height));
        var (most, least) = (unitPixels * MathF.Max(across, up), MathF.Min(unitPixelsX * across, unitPixelsY * up));
        Add(place, part, color, new PixelDensity(most, least, view.isFlat));
    }

    /// <summary>Adds an upright rectangle filled with the whole picture.</summary>
    internal void Add(Rect place, Color color) => Add(place, new Rect(0, 0, texture.width, texture.height), color);

    private void Add(Rect place, Rect part, Color color, PixelDensity density)
    {
        if (TrySee(place, out var corner, out var x, out var y)) Add(corner, x, y, place, part, color, density);
    }

    /// <summary>Finds the lower left corner of a rectangle in the world, and the ways along its edges; false if it can't be seen.</summary>
    private bool TrySee(Rect place, out Vector128<float> corner, out Vector128<float> x, out Vector128<float> y)
    {
        x = Row(ref matrix.M11);
        y = Row(ref matrix.M21);
        corner = x * place.x + y * place.y + Row(ref matrix.M41);
        x *= place.width;
        y *= place.height;
        return !IsOutside(corner + (x + y) * 0.5f, Vector128.Abs(x) + Vector128.Abs(y));
    }

    private void Add(Vector128<float> corner, Vector128<float> x, Vector128<float> y, Rect place, Rect part, Color color, PixelDensity density)
    {
        ref readonly var region = ref texture.Locate(density);
        if (region.page is null) return;
        Join(region.page);

        var (pixelX, pixelY) = (region.width / texture.width, region.height / texture.height);
        var shown = new Region(region.page, region.u + part.x * pixelX, region.v + part.y * pixelY, part.width * pixelX,
            part.height * pixelY);
        Add(corner, x, y, place, shown, color);
    }

    /// <summary>Adds a rectangle that is turned in its space: its middle, and the ways to its right and upper edge.</summary>
    internal void AddTurned(Vector2 middle, Vector2 toRight, Vector2 toTop, Rect part, Color color)
    {
        var x = 2 * Vector128.Create(toRight.x, toRight.y, 0, 0);
        var y = 2 * Vector128.Create(toTop.x, toTop.y, 0, 0);
        (x, y) = (Row(ref matrix.M11) * x[0] + Row(ref matrix.M21) * x[1], Row(ref matrix.M11) * y[0] + Row(ref matrix.M21) * y[1]);
        var center = ToWorld(middle.x, middle.y, 0);
        if (IsOutside(center, Vector128.Abs(x) + Vector128.Abs(y))) return;
        Add(center - (x + y) * 0.5f, x, y, new Rect(-1, -1, 2, 2), part, color,
            new PixelDensity(unitPixels * toTop.length * 2 / part.height, unitPixels * toRight.length * 2 / part.width));
    }

    /// <summary>Adds a picture that is no texture of its own.</summary>
    internal void AddGlyph(in Region glyph, Rect place, Color color)
    {
        if (!TrySee(place, out var corner, out var x, out var y)) return;
        Join(glyph.page);
        Add(corner, x, y, place, glyph, color);
    }

    private void Add(Vector128<float> corner, Vector128<float> x, Vector128<float> y, Rect place, in Region picture, Color color)
    {
        if (IsNearlyZero(x[1]) && IsNearlyZero(y[0])) (x, y) = (x.WithElement(1, 0), y.WithElement(0, 0));
        else if (IsNearlyZero(x[0]) && IsNearlyZero(y[1])) (x, y) = (x.WithElement(0, 0), y.WithElement(1, 0));
        var (left, bottom) = (picture.u, picture.v);
        var (right, top) = (left + picture.width, bottom + picture.height);
        var packed = Pack(color);
        ref var v = ref TakeQuad();
        Write(ref v, corner, left, bottom, place.xMin, place.yMin, packed);
        Write(ref Unsafe.Add(ref v, 1), corner + y, left, top, place.xMin, place.yMax, packed);
        Write(ref Unsafe.Add(ref v, 2), corner + x + y, right, top, place.xMax, place.yMax, packed);
        Write(ref Unsafe.Add(ref v, 3), corner + x, right, bottom, place.xMax, place.yMin, packed);
    }

    /// <summary>Adds a quad by its corners, clockwise from the lower left, each with its place in the picture in fractions.</summary>
    internal void Add(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> uvs, Color color)
    {
        ref readonly var region = ref texture.Locate(new PixelDensity(unitPixels));
        if (region.page is null) return;
        Join(region.page);
        var packed = Pack(color);
        ref var v = ref TakeQuad();
        for (var i = 0; i < 4; i++)
        {
            var p = corners[i];
            var (across, up) = (region.u + uvs[i].x * region.width, region.v + uvs[i].y * region.height);
            Write(ref Unsafe.Add(ref v, i), ToWorld(p.x, p.y, 0), across, up, p.x, p.y, packed);
        }
    }

    /// <summary>Adds a quad filled with the whole picture.</summary>
    internal void Add(ReadOnlySpan<Vector2> corners, Color color) => Add(corners, wholePicture, color);

    /// <summary>Adds a whole sprite, its borders unstretched.</summary>
    internal void AddSliced(Sprite sprite, Rect place, Color color, bool withCentre = true)
    {
        var (border, part) = (sprite.border, sprite.rect);
        // Borders that don't fit shrink together.
        var (sides, ends) = (MathF.Max(0.01f, border.left + border.right), MathF.Max(0.01f, border.bottom + border.top));
        var shrink = MathF.Min(1, MathF.Min(place.width / sides, place.height / ends));
        ReadOnlySpan<float> x = [place.xMin, place.xMin + border.left * shrink, place.xMax - border.right * shrink, place.xMax];
        ReadOnlySpan<float> y = [place.yMin, place.yMin + border.bottom * shrink, place.yMax - border.top * shrink, place.yMax];
        ReadOnlySpan<float> u = [part.xMin, part.xMin + border.left, part.xMax - border.right, part.xMax];
        ReadOnlySpan<float> v = [part.yMin, part.yMin + border.bottom, part.yMax - border.top, part.yMax];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                if ((row == 1 && column == 1 && !withCentre) || x[column + 1] <= x[column] || y[row + 1] <= y[row]) continue;
                var piece = Rect.FromEdges(u[column], v[row], u[column + 1], v[row + 1]);
                Add(Rect.FromEdges(x[column], y[row], x[column + 1], y[row + 1]), piece, color, new PixelDensity(unitPixels));
            }
    }

    /// <summary>
    /// Whether a way in the world is too short to be seen. Drivers that draw in software fill a picture much faster if its edges are
    /// exactly upright, which those of turned objects miss by a little.
    /// </summary>
    private bool IsNearlyZero(float way) => MathF.Abs(way) * view.pixelsPerUnit < 0.1f;

    private ulong Pack(Color color) => PackedColor.Of(color * tint, fade, isAdditive);

    private bool IsOutside(Vector128<float> middle, Vector128<float> size)
    {
        var reach = float.IsFinite(area.reach.x) ? area.reach : view.ReachAt(middle[2] + size[2] * 0.5f);
        return MathF.Abs(middle[0] - area.middle.x) > reach.x + size[0] * 0.5f
            || MathF.Abs(middle[1] - area.middle.y) > reach.y + size[1] * 0.5f;
    }

    private Vector128<float> ToWorld(float x, float y, float z) =>
        Row(ref matrix.M11) * x + Row(ref matrix.M21) * y + Row(ref matrix.M31) * z + Row(ref matrix.M41);

    private static Vector128<float> Row(ref float first) => Vector128.LoadUnsafe(ref first);

    private ref Vertex TakeQuad()
    {
        Reserve(4, 6);
        var first = (uint)vertexCount;
        ref var i = ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(indices), indexCount);
        i = first;
        Unsafe.Add(ref i, 1) = first + 1;
        Unsafe.Add(ref i, 2) = first + 2;
        Unsafe.Add(ref i, 3) = first;
        Unsafe.Add(ref i, 4) = first + 2;
        Unsafe.Add(ref i, 5) = first + 3;
        indexCount += 6;
        vertexCount += 4;
        return ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(vertices), (int)first);
    }

    private static void Write(ref Vertex vertex, Vector128<float> place, float u, float v, float s, float t, ulong color)
    {
        // The fourth number falls on u, which is written next.
        place.StoreUnsafe(ref vertex.x);
        vertex.u = u;
        vertex.v = v;
        vertex.s = s;
        vertex.t = t;
        vertex.color = color;
    }
}
