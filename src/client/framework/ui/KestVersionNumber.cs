/*
 * Splits a version at its dots into three parts and compares them from left to right as numbers
 * and letters, so "1.2.10" is newer than "1.2.9". Text that can't be read is logged and becomes a
 * value marked by error, and Compare looks at that mark before it orders anything.
 */
using System.Text.RegularExpressions;

namespace Game;

/// <summary>Compares versions such as "1.2.10" and "1.2b.3".</summary>
public static partial class KestVersionNumber
{
    /// <summary>One of the three parts: a number, letters, a second number, each of which may be missing.</summary>
    public readonly record struct SubItem(int number, string alpha, int number2, bool error = false) : IComparable<SubItem>
    {
        internal static readonly SubItem none = new(0, "", 0, error: true);

        /// <summary>
        /// Leaves error out, so none equals a part "0" here; ask for error first. Letters go by
        /// character code: "2" comes before "2b", and "2B" before "2b".
        /// </summary>
        public int CompareTo(SubItem other)
        {
            if (number != other.number) return number.CompareTo(other.number);
            if (alpha != other.alpha) return string.CompareOrdinal(alpha, other.alpha);
            return number2.CompareTo(other.number2);
        }

        internal static SubItem Read(string text)
        {
            if (text == "") return none;
            var match = Pattern().Match(text);
            try
            {
                if (match.Success) return new SubItem(NumberOf(match.Groups[1]), match.Groups[2].Value, NumberOf(match.Groups[3]));
            }
            catch (OverflowException error)
            {
                // Digits too large for an int end here, then go on to the second log and none.
                KestLog.Error($"VersionNumberTool create SubItem fail: {text}, ex={error}");
            }
            KestLog.Error($"VersionNumberTool create SubItem format invalid: {text}");
            return none;
        }

        /// <summary>
        /// Missing digits count as 0, so "b" reads as 0, "b", 0.
        /// </summary>
        private static int NumberOf(Group digits) => digits.Length == 0 ? 0 : Numbers.ParseInt(digits.Value);
    }

    public readonly record struct Version(SubItem x, SubItem y, SubItem z) : IComparable<Version>
    {
        public bool error => x.error || y.error || z.error;

        public int CompareTo(Version other)
        {
            var first = x.CompareTo(other.x);
            if (first == 0) first = y.CompareTo(other.y);
            return first != 0 ? first : z.CompareTo(other.z);
        }

        internal static Version Read(string text)
        {
            var parts = text.Split('.');
            // Any other count of parts, as in "1.2", spoils the whole version; nothing is filled
            // up with zeros.
            var version = parts.Length == 3
                ? new Version(SubItem.Read(parts[0]), SubItem.Read(parts[1]), SubItem.Read(parts[2]))
                : new Version(SubItem.none, SubItem.none, SubItem.none);
            if (version.error) KestLog.Error($"VersionNumberTool create Version format invalid: {text}");
            return version;
        }
    }

    /// <summary>
    /// The first group takes all leading digits: "12" is 12 and 0, "2b3" is 2, "b", 3.
    /// </summary>
    [GeneratedRegex("^([0-9]*)([a-zA-Z]*)([0-9]*)$")]
    private static partial Regex Pattern();

    /// <summary>Below 0 when the first is older, and also when one of them is no version.</summary>
    public static int Compare(string first, string second)
    {
        var (a, b) = (Version.Read(first), Version.Read(second));
        // The ordinal comparison of letters may give any size of number, so only its sign is
        // passed on.
        return a.error || b.error ? -1 : Math.Sign(a.CompareTo(b));
    }

    /// <summary>Whether the first is at least as new as the second.</summary>
    public static bool Check(string first, string second) => Compare(first, second) >= 0;
}
