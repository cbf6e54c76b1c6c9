using System.Globalization;

namespace Orrery;

/// <summary>A number drawn between two bounds, written "3" or "2..5".</summary>
public readonly record struct FloatRange(float min, float max)
{
    public float Draw() => min == max ? min : EngineRandom.Range(min, max);

    public static implicit operator FloatRange(float value) => new(value, value);

    public static FloatRange? Parse(string text)
    {
        var ends = text.Split("..");
        if (ends.Length > 2 || !TryRead(ends[0], out var min) || !TryRead(ends[^1], out var max)) return null;
        return new FloatRange(min, max);
    }

    private static bool TryRead(string text, out float value) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
}
