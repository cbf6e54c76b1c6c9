using System.Globalization;
using System.Numerics;

namespace Game;

/// <summary>How the game turns numbers into whole numbers and texts, and texts into numbers, the same on every device.</summary>
public static class Numbers
{
    private const NumberStyles withDecimals = NumberStyles.Float | NumberStyles.AllowThousands;

    /// <summary>Point as decimal mark, comma between thousands, "50.0%"; never the culture of the device.</summary>
    public static readonly CultureInfo culture = MakeCulture();

    private static readonly string[] percents = [.. Enumerable.Range(0, 101).Select(percent => Text(percent) + "%")];

    private static CultureInfo MakeCulture()
    {
        var made = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        made.NumberFormat.PercentPositivePattern = made.NumberFormat.PercentNegativePattern = 1;
        return CultureInfo.ReadOnly(made);
    }

    /// <summary>Cuts off the decimals; positive infinity gives the smallest whole number, as the game's formulas expect.</summary>
    public static int Truncate(float value) => float.IsPositiveInfinity(value) ? int.MinValue : (int)value;

    public static int Truncate(double value) => double.IsPositiveInfinity(value) ? int.MinValue : (int)value;

    /// <summary>Rounds in double precision, halves to the even neighbour.</summary>
    public static float Round(float value, int decimals) => (float)Math.Round((double)value, decimals);

    /// <summary>The nearest whole number, halves to the even one.</summary>
    public static int Round(float value) => Truncate(Math.Round((double)value));

    /// <summary>The shortest text that reads back as the same number: "3", "2.5".</summary>
    public static string Text(float value) => value.ToString(culture);

    public static string Text(double value) => value.ToString(culture);
    public static string Text(int value) => value.ToString(culture);
    public static string Text(long value) => value.ToString(culture);

    /// <summary>"0%" to "100%", for what changes too often to make a new text each time.</summary>
    public static string Percent(int percent) => percents[Math.Clamp(percent, 0, 100)];

    /// <summary>Fills the numbered placeholders of a format text.</summary>
    public static string Format(string format, params ReadOnlySpan<object?> values) => string.Format(culture, format, values);

    /// <summary>Reads a whole number; a text that is none is an error.</summary>
    public static int ParseInt(string text) => int.Parse(text, NumberStyles.Integer, culture);

    /// <summary>Reads a number with or without decimals; a text that is none, as "NaN" or "Infinity", is an error.</summary>
    public static float ParseFloat(string text) => ParseFinite<float>(text);

    public static double ParseDouble(string text) => ParseFinite<double>(text);

    /// <summary>Reads a whole number; a text that is none gives the fallback.</summary>
    public static int ReadInt(ReadOnlySpan<char> text, int fallback = 0) =>
        int.TryParse(text, NumberStyles.Integer, culture, out var value) ? value : fallback;

    public static long ReadLong(ReadOnlySpan<char> text, long fallback = 0) =>
        long.TryParse(text, NumberStyles.Integer, culture, out var value) ? value : fallback;

    /// <summary>Reads a number; a text that is none gives the fallback.</summary>
    public static float ReadFloat(ReadOnlySpan<char> text, float fallback = 0) =>
        float.TryParse(text, withDecimals, culture, out var value) && float.IsFinite(value) ? value : fallback;

    private static T ParseFinite<T>(string text) where T : INumberBase<T>
    {
        var value = T.Parse(text, withDecimals, culture);
        return T.IsFinite(value) ? value : throw new FormatException($"\"{text}\" is no number");
    }
}
