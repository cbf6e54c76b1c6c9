/*
 * Turns durations into localized texts and reads short texts such as "1d2h" back into counts. For
 * writing, AllUnits lists several units and LargestUnit picks one; the public methods only choose
 * the form and the number of units. For reading, both CalcDurationStr overloads go through
 * ReadDuration, whose six counts stand in the order of unitSeconds. A month counts as 31 days
 * there.
 */
using System.Text.RegularExpressions;

namespace Game;

/// <content>Durations as texts. Counts of days, hours, minutes and seconds come apart.</content>
public static partial class QXUtils
{
    /// <summary>The seconds of the units that a duration text can have: month, week, day, hour, minute, second.</summary>
    private static readonly int[] unitSeconds = [2678400, 604800, 86400, 3600, 60, 1];

    /// <summary>
    /// Units may be left out but must keep this order: "1d2h" matches, "2h1d" doesn't. Case
    /// matters, as M is a month and m a minute. The six groups must stay in the order of
    /// unitSeconds.
    /// </summary>
    [GeneratedRegex("^(?:([0-9]+)M)?(?:([0-9]+)w)?(?:([0-9]+)d)?(?:([0-9]+)h)?(?:([0-9]+)m)?(?:([0-9]+)s)?$")]
    private static partial Regex DurationText();

    /// <summary>All units from the largest that isn't 0, without the zeros at the end.</summary>
    public static string Duration(int day, int hour, int min, int sec) => AllUnits(day, hour, min, sec, "", most: 4);

    public static string DurationShort(int day, int hour, int min, int sec) => AllUnits(day, hour, min, sec, "Short", most: 4);

    /// <summary>A duration in its two largest units.</summary>
    public static string DurationShort2Word(int day, int hour, int min, int sec) => AllUnits(day, hour, min, sec, "Short", most: 2);

    /// <summary>
    /// Once a unit has been written, smaller ones follow even when 0, until only zeros are left or
    /// the limit is reached. One day and 5 minutes gives day 1, hour 0, minute 5; with a limit of 2
    /// it ends after hour 0. If all counts are 0, the text is empty.
    /// </summary>
    private static string AllUnits(int day, int hour, int min, int sec, string form, int most)
    {
        var words = new List<string>(4);
        if (day >= 1) words.Add(Word("Day", day, form));
        if (hour + min + sec == 0) return string.Join(' ', words);
        if (hour > 0 || words.Count > 0) words.Add(Word("Hour", hour, form));
        if (min + sec == 0 || words.Count >= most) return string.Join(' ', words);
        if (min > 0 || words.Count > 0) words.Add(Word("Minute", min, form));
        // Minutes may have just filled the limit, so it is tested again here; negative seconds get
        // the text for zero.
        if (sec != 0 && words.Count < most) words.Add(sec < 0 ? Zero("Second", form) : Word("Second", sec, form));
        return string.Join(' ', words);
    }

    /// <summary>
    /// The form is part of the text's key, as in "DayShort"; Zero puts a 0 between unit and form,
    /// as in "Second0Short".
    /// </summary>
    private static string Word(string unit, int count, string form) => KestLocalization.FormatType("Default", unit + form, count);
    private static string Zero(string unit, string form) => KestLocalization.Get($"{unit}0{form}");

    /// <summary>
    /// D2 pads to two digits but doesn't cut: 100 hours, 5 minutes and 9 seconds give "100:05:09".
    /// </summary>
    public static string DurationShortNumber(int hour, int min, int sec) => $"{hour:D2}:{min:D2}:{sec:D2}";
    public static string DurationShortNumber(int min, int sec) => $"{min:D2}:{sec:D2}";

    /// <summary>Only its largest unit.</summary>
    public static string DurationApproximate(int day, int hour, int min, int sec) => LargestUnit(day, hour, min, sec, "");

    public static string DurationApproximateShort(int day, int hour, int min, int sec) => LargestUnit(day, hour, min, sec, "Short");

    /// <summary>
    /// The first matching row wins, from days down to seconds. A count of 0 or -1 passes on to the
    /// next smaller unit, while -2 or less stops with that unit's zero text.
    /// </summary>
    private static string LargestUnit(int day, int hour, int min, int sec, string form) => (day, hour, min, sec) switch
    {
        ( >= 1, _, _, _) => Word("Day", day, form),
        (_, <= -2, _, _) => Zero("Day", form),
        (_, >= 1, _, _) => Word("Hour", hour, form),
        (_, _, <= -2, _) => Zero("Hour", form),
        (_, _, >= 1, _) => Word("Minute", min, form),
        (_, _, _, <= -2) => Zero("Minute", form),
        (_, _, _, >= 1) => Word("Second", sec, form),
        _ => Zero("Second", form),
    };

    /// <summary>The seconds of a text like "1d2h"; 0 for what isn't one.</summary>
    public static int CalcDurationStr(string? text) => ReadDuration(text).Zip(unitSeconds, (count, seconds) => count * seconds).Sum();

    /// <summary>
    /// Gives the counts as written, without carrying over: "90m" is 90 minutes and 0 hours.
    /// </summary>
    public static void CalcDurationStr(string? text, out int month, out int week, out int day, out int hour, out int min, out int sec)
    {
        var counts = ReadDuration(text);
        month = counts[0];
        week = counts[1];
        day = counts[2];
        hour = counts[3];
        min = counts[4];
        sec = counts[5];
    }

    /// <summary>
    /// Returns six counts in all cases, so callers may index them freely; blank or malformed text
    /// only adds a warning to the log.
    /// </summary>
    private static int[] ReadDuration(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
        {
            KestLog.Warning("CalcDurationStr: durationStr == null ");
            return new int[unitSeconds.Length];
        }
        var match = DurationText().Match(text.Trim());
        if (!match.Success) KestLog.Warning("CalcDurationStr: invalid str: " + text);
        // Group 0 is the whole match, so the unit at index i is in group i + 1.
        return [.. unitSeconds.Select((_, i) => Numbers.ReadInt(match.Groups[i + 1].Value))];
    }
}
