using System.Numerics;

namespace Orrery;

/// <content>What of the next quads is seen: clips and fades.</content>
public sealed partial class QuadBatch
{
    private readonly Stack<Area> areas = [];
    private readonly Stack<float> fades = [];
    private Area area;
    private float fade = 1;

    /// <summary>What can be seen: in pixels of the window, and in the world to leave out early what lies outside.</summary>
    private readonly record struct Area(PixelRect pixels, Vector2 middle, Vector2 reach);

    /// <summary>Until the end of the clip only what lies in this rectangle of the present space is seen.</summary>
    internal void BeginClip(Rect clip)
    {
        areas.Push(area);
        var (worldMin, worldMax) = BoxOf(clip, matrix);
        var (min, max) = BoxOf(clip, matrix * view.matrix);
        var half = view.pixels.size / 2;
        var inPixels = Rect.FromEdges(
            view.pixels.center.x + min.x * half.x, view.pixels.center.y + min.y * half.y,
            view.pixels.center.x + max.x * half.x, view.pixels.center.y + max.y * half.y);
        var both = Common(PixelRect.Around(inPixels), area.pixels);
        var isFinite = float.IsFinite(area.reach.x);
        SetArea(isFinite ? new Area(both, (worldMin + worldMax) / 2, (worldMax - worldMin) / 2) : area with { pixels = both });
    }

    internal void EndClip() => SetArea(areas.Pop());

    /// <summary>Until the end of the fade everything has only this part of its alpha.</summary>
    internal void BeginFade(float alpha)
    {
        fades.Push(fade);
        fade *= Math.Clamp(alpha, 0, 1);
    }

    internal void EndFade() => fade = fades.Pop();

    private void SetArea(Area next)
    {
        area = next;
        isStateNew = true;
    }

    private static PixelRect Common(PixelRect a, PixelRect b)
    {
        int x = Math.Max(a.x, b.x), y = Math.Max(a.y, b.y);
        int right = Math.Min(a.x + a.width, b.x + b.width), top = Math.Min(a.y + a.height, b.y + b.height);
        return new PixelRect(x, y, Math.Max(0, right - x), Math.Max(0, top - y));
    }

    private static (Vector2 min, Vector2 max) BoxOf(Rect rect, in Matrix4x4 m)
    {
        Vector2 min = Vector2.one * float.MaxValue, max = Vector2.one * float.MinValue;
        ReadOnlySpan<Vector2> corners =
            [new(rect.xMin, rect.yMin), new(rect.xMin, rect.yMax), new(rect.xMax, rect.yMax), new(rect.xMax, rect.yMin)];
        foreach (var corner in corners)
        {
            var p = System.Numerics.Vector4.Transform(new System.Numerics.Vector4(corner.x, corner.y, 0, 1), m);
            min = new Vector2(MathF.Min(min.x, p.X / p.W), MathF.Min(min.y, p.Y / p.W));
            max = new Vector2(MathF.Max(max.x, p.X / p.W), MathF.Max(max.y, p.Y / p.W));
        }
        return (min, max);
    }
}
