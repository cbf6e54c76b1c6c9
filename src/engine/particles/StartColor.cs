/*
 * Gives each new particle its colour, taken at a random place on a gradient or between two ends,
 * and parses that choice from text, trying a gradient first.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orrery;

/// <summary>How new particles get their colour: one ("#FFF"), drawn between two ("#FFF..#F80"), or drawn from a gradient.</summary>
public readonly record struct StartColor(Color min, Color max, Gradient? gradient = null) : IParsable<StartColor>
{
    public bool isSingle => gradient is null && min == max;

    public Color Draw()
    {
        // A single colour returns before LookRandom is asked, so it uses up no random number.
        if (isSingle) return min;
        var part = LookRandom.value;
        return gradient?.At(part) ?? Color.Lerp(min, max, part);
    }

    public static implicit operator StartColor(Color color) => new(color, color);

    public static StartColor Parse(string text, IFormatProvider? _ = null) =>
        TryParse(text, null, out var color)
            ? color
            : throw new FormatException($"'{text}' is no colour, pair such as #FFF..#F80 or gradient");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? _, out StartColor color)
    {
        color = default;
        if (Gradient.TryParse(text, null, out var gradient))
        {
            // The white ends only fill the record: Draw asks the gradient whenever there is one.
            color = new StartColor(Color.white, Color.white, gradient);
            return true;
        }
        var ends = (text ?? "").Split("..");
        // Without ".." both indexes hit the same part, so "#FFF" gives equal ends and counts as
        // single; three parts are refused.
        if (ends.Length > 2 || !Color.TryParse(ends[0], out var min) || !Color.TryParse(ends[^1], out var max)) return false;
        color = new StartColor(min, max);
        return true;
    }
}
