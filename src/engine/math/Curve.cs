using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Orrery;

/// <summary>A smooth line through keys in the order of their times, level before and after them; written "0:1,0.5:2,1:0".</summary>
public sealed class Curve(params Curve.Key[] keys) : IParsable<Curve>
{
    /// <summary>A point of the curve with the slopes at which it comes and goes.</summary>
    public readonly record struct Key(float time, float value, float slopeIn = 0, float slopeOut = 0);

    public IReadOnlyList<Key> keys { get; } = keys;

    public float At(float time)
    {
        if (keys.Count == 0) return 0;
        if (time <= keys[0].time) return keys[0].value;
        for (var i = 1; i < keys.Count; i++)
            if (time < keys[i].time) return Between(keys[i - 1], keys[i], time);
        return keys[^1].value;
    }

    public static Curve Parse(string text, IFormatProvider? _ = null) =>
        TryParse(text, null, out var curve) ? curve : throw new FormatException($"'{text}' is no curve such as 0:1,0.5:2,1:0");

    /// <summary>Reads a curve that is flat at its keys.</summary>
    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? _, [MaybeNullWhen(false)] out Curve curve)
    {
        curve = null;
        var read = new List<Key>();
        foreach (var key in (text ?? "").Split(','))
        {
            if (key.Split(':') is not [var time, var value] || !TryRead(time, out var at) || !TryRead(value, out var height)) return false;
            read.Add(new Key(at, height));
        }
        curve = new Curve([.. read]);
        return true;
    }

    private static bool TryRead(string text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    private static float Between(in Key a, in Key b, float time)
    {
        var span = b.time - a.time;
        var t = (time - a.time) / span;
        float t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * span * a.slopeOut
            + (3 * t2 - 2 * t3) * b.value + (t3 - t2) * span * b.slopeIn;
    }
}
