namespace Orrery;

/// <summary>Draws the part of an image that its fill amount lets be seen.</summary>
internal static class ImageFill
{
    internal static void Draw(QuadBatch batch, Image image, Rect place, Rect part, Texture texture, Color color)
    {
        if (image.fillAmount <= 0) return;
        if (image.fill == FillKind.Radial)
        {
            DrawAround(batch, image, place, part, texture, color);
            return;
        }
        var axis = image.fill == FillKind.Horizontal ? 0 : 1;
        batch.Add(Cut(place, axis, image.fillAmount, image.fillsBackwards), Cut(part, axis, image.fillAmount, image.fillsBackwards), color);
    }

    private static Rect Cut(Rect rect, int axis, float amount, bool fromEnd)
    {
        var start = fromEnd ? 1 - amount : 0;
        return axis == 0
            ? new Rect(rect.x + rect.width * start, rect.y, rect.width * amount, rect.height)
            : new Rect(rect.x, rect.y + rect.height * start, rect.width, rect.height * amount);
    }

    // A quarter is a quad from the middle over the corner; a quarter that isn't full ends on the edge.
    private static void DrawAround(QuadBatch batch, Image image, Rect place, Rect part, Texture texture, Color color)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        Span<Vector2> uvs = stackalloc Vector2[4];
        for (var quarter = 0; quarter < 4 && image.fillAmount * 4 > quarter; quarter++)
        {
            var end = Math.Min(image.fillAmount * 4, quarter + 1);
            ReadOnlySpan<Vector2> edge = [new(0.5f, 0.5f), OnEdge(quarter), OnEdge(Math.Min(end, quarter + 0.5f)), OnEdge(end)];
            for (var i = 0; i < 4; i++)
            {
                var (x, y) = (image.fillsBackwards ? 1 - edge[i].x : edge[i].x, edge[i].y);
                corners[i] = new Vector2(place.x + place.width * x, place.y + place.height * y);
                uvs[i] = new Vector2((part.x + part.width * x) / texture.width, (part.y + part.height * y) / texture.height);
            }
            batch.Add(corners, uvs, color);
        }
    }

    /// <summary>The point of the unit square's edge that a clock hand reaches after so many quarters from the top.</summary>
    private static Vector2 OnEdge(float quarters)
    {
        var (sin, cos) = MathF.SinCos(quarters * MathF.PI / 2);
        var reach = 0.5f / Math.Max(Math.Abs(sin), Math.Abs(cos));
        return new Vector2(0.5f + sin * reach, 0.5f + cos * reach);
    }
}
