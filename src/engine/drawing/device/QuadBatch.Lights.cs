namespace Orrery;

/// <content>Round lights that cover so much of the picture that their pixels count.</content>
public sealed partial class QuadBatch
{
    private const int lightSides = 32;

    /// <summary>Smaller ones share the draw call of their neighbours.</summary>
    private const float leastShareOfWidth = 0.5f;

    private static readonly Vector2[] around =
        [.. Enumerable.Range(0, lightSides + 1).Select(i => Angle.Direction(i * 360f / lightSides))];

    /// <summary>Adds a round light by the colours of its corners, if it is large and of the plain shader; else tells that it isn't.</summary>
    internal bool TryAddLight(Rect place, Falloff falloff, Color color)
    {
        if (!ReferenceEquals(shader, Shader.sprite) || unitPixels * place.width < leastShareOfWidth * view.pixels.width) return false;
        if (!TrySee(place, out _, out _, out _)) return true;
        UseShader(Shader.corners);
        Join(Texture.white.Locate(new PixelDensity(1)).page);
        AddRing(place, color, 0, 1, falloff.near, falloff.nearStrength);
        AddRing(place, color, falloff.near, falloff.nearStrength, falloff.far, falloff.farStrength);
        AddRing(place, color, falloff.far, falloff.farStrength, 1, 0);
        UseShader(Shader.sprite);
        return true;
    }

    private void UseShader(Shader next)
    {
        shader = next;
        isStateNew = true;
    }

    /// <summary>Adds what lies between two circles, given in fractions of the radius, each with its strength.</summary>
    private void AddRing(Rect place, Color color, float inner, float innerStrength, float outer, float outerStrength)
    {
        Reserve(around.Length * 2, lightSides * 6);
        var (innerColor, outerColor) = (Pack(color.WithAlpha(color.a * innerStrength)), Pack(color.WithAlpha(color.a * outerStrength)));
        for (var i = 0; i < around.Length; i++)
        {
            if (i > 0) AddStep((uint)vertexCount);
            AddCorner(place, around[i] * inner, innerColor);
            AddCorner(place, around[i] * outer, outerColor);
        }
    }

    private void AddCorner(Rect place, Vector2 way, ulong color)
    {
        var at = place.center + new Vector2(way.x * place.width, way.y * place.height) / 2;
        Write(ref vertices[vertexCount++], ToWorld(at.x, at.y, 0), 0, 0, at.x, at.y, color);
    }
}
