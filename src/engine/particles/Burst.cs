using System.Globalization;

namespace Orrery;

/// <summary>Many particles at one time of a round, written "0.5:30"; several are parted by commas.</summary>
internal readonly record struct Burst(float time, int count)
{
    internal static Burst[] ParseAll(string text) => [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(Parse)];

    private static Burst Parse(string text)
    {
        if (text.Split(':') is [var time, var count] && float.TryParse(time, NumberStyles.Float, CultureInfo.InvariantCulture, out var at)
            && int.TryParse(count, NumberStyles.None, CultureInfo.InvariantCulture, out var many)) return new Burst(at, many);
        throw new FormatException($"\"{text}\" is no burst such as 0.5:30");
    }
}
