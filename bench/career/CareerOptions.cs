using System.Globalization;

namespace Bench;

/// <summary>
/// How a career is played: with all suggestions, with upgrades only after a defeat, with the first fleet as it is, trying each mission
/// first without a ship, or with outings into the other modes.
/// </summary>
internal enum CareerStyle { Eager, Thrifty, Stubborn, Idle, Roaming }

/// <summary>The words after "career" on the command line; each may be left out from the end.</summary>
/// <param name="missions">How many are played: the story on normal, then the first chapter on hard.</param>
internal sealed record CareerOptions(int seed, int missions, CareerStyle style)
{
    internal const string usage = "career [seed] [missions] [eager|thrifty|stubborn|idle|roaming]";

    internal const int story = 75;

    /// <summary>Null when a word isn't understood.</summary>
    internal static CareerOptions? Parse(string[] words) =>
        int.TryParse(words.ElementAtOrDefault(0) ?? "1", CultureInfo.InvariantCulture, out var seed)
        && int.TryParse(words.ElementAtOrDefault(1) ?? $"{story}", CultureInfo.InvariantCulture, out var missions) && missions > 0
        && Enum.TryParse(words.ElementAtOrDefault(2) ?? nameof(CareerStyle.Eager), ignoreCase: true, out CareerStyle style)
            ? new CareerOptions(seed, missions, style)
            : null;

    public override string ToString() => $"{style}, seed {seed}";
}
