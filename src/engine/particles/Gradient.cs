/*
 * Gives a colour for a moment of a course by blending the two keys around it, and reads such keys
 * from text. At searches from the front, so the keys have to stand in rising order of time;
 * nothing here sorts them.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Orrery;

/// <summary>Colours over a course from 0 to 1, written "0:#FFF,0.7:#F80,1:#FF000000".</summary>
public sealed class Gradient(params (float time, Color color)[] keys) : IParsable<Gradient>
{
    public IReadOnlyList<(float time, Color color)> keys { get; } = keys;

    public Color At(float time)
    {
        if (keys.Count == 0) return Color.white;
        if (time <= keys[0].time) return keys[0].color;
        for (var i = 1; i < keys.Count; i++)
        {
            var (before, after) = (keys[i - 1], keys[i]);
            // Time is at or past the key before and short of this one, so the divisor is above
            // zero. Keys at 0 and 0.5 give an even mix at 0.25; two keys at one time make a hard
            // change.
            if (time < after.time) return Color.Lerp(before.color, after.color, (time - before.time) / (after.time - before.time));
        }
        return keys[^1].color;
    }

    public static Gradient Parse(string text, IFormatProvider? _ = null) =>
        TryParse(text, null, out var gradient) ? gradient : throw new FormatException($"'{text}' is no gradient such as 0:#FFF,1:#F80");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? _, [MaybeNullWhen(false)] out Gradient gradient)
    {
        gradient = null;
        var read = new List<(float, Color)>();
        // Null or empty text yields one empty piece, which fails below, so parsing gives no
        // gradient without keys.
        foreach (var key in (text ?? "").Split(','))
        {
            if (key.Split(':') is not [var time, var color] || !Color.TryParse(color, out var value)) return false;
            if (!float.TryParse(time, NumberStyles.Float, CultureInfo.InvariantCulture, out var at)) return false;
            read.Add((at, value));
        }
        gradient = new Gradient([.. read]);
        return true;
    }
}
