/*
 * Holds two bounds and draws a number between them at each call of Draw; a plain float converts to
 * a range with equal bounds, which is how fixed values are given.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Orrery;

/// <summary>A number drawn between two bounds, written "3" or "2..5".</summary>
public readonly record struct FloatRange(float min, float max) : IParsable<FloatRange>
{
    /// <summary>
    /// Equal bounds give their value without using up a random number.
    /// </summary>
    public float Draw() => min == max ? min : LookRandom.Range(min, max);

    public static implicit operator FloatRange(float value) => new(value, value);

    public static FloatRange Parse(string text, IFormatProvider? _ = null) =>
        TryParse(text, null, out var range) ? range : throw new FormatException($"'{text}' is no number or range such as 2..5");

    public static bool TryParse([NotNullWhen(true)] string? text, IFormatProvider? _, out FloatRange range)
    {
        range = default;
        // Null and a text without ".." both give -1 and are read as one number; null then fails in
        // Read.
        var gap = text?.IndexOf("..", StringComparison.Ordinal) ?? -1;
        if (!Read(gap < 0 ? text : text.AsSpan(0, gap), out var min)) return false;
        // "3" gives 3 to 3, while "2..5" has its gap at 1 and reads "2" and "5".
        var max = min;
        if (gap >= 0 && !Read(text.AsSpan(gap + 2), out max)) return false;
        range = new FloatRange(min, max);
        return true;
    }

    private static bool Read(ReadOnlySpan<char> text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);
}
