/*
 * Draws a square of twice the range, added onto what is behind it, with one round falloff picture
 * that all lights share. That picture is computed once, and colour and intensity only tint it.
 */
namespace Orrery;

/// <summary>Brightens what lies around its object, less and less up to its range.</summary>
public sealed class Light : Renderer
{
    private const int pixels = 64;

    private static readonly Texture falloff = Texture.FromPixels("Light", pixels, pixels,
        [.. Enumerable.Range(0, pixels * pixels).Select(At)]);

    [Authored] public Color color { get; set; } = Color.white;
    [Authored] public float intensity { get; set; } = 1;
    [Authored] public float range { get; set; } = 100;

    public override Bounds bounds => BoundsOf(Vector2.zero, new Vector2(range, range));

    internal override void Draw(QuadBatch batch)
    {
        batch.Place(sceneObject);
        batch.Use(falloff, Material.additive);
        batch.Add(new Rect(-range, -range, 2 * range, 2 * range), color * new Color(intensity, intensity, intensity));
    }

    private static Color At(int pixel)
    {
        // Takes the pixel's middle to -1 to 1: column 0 gives 0.5 / 32 - 1, about -0.98.
        var fromMiddle = new Vector2(pixel % pixels + 0.5f, pixel / pixels + 0.5f) / (pixels / 2f) - Vector2.one;
        var left = MathF.Max(0, 1 - fromMiddle.length);
        // Halfway out 0.5 is left, so alpha is 0.25; the corners stay at 0.
        return Color.white.WithAlpha(left * left);
    }
}
