/*
 * Holds a colour as four floats, mixes and compares it, and turns it to and from text. TryParse
 * picks the way to read: a text without "#" goes to TryName first, and what is no known name is
 * read as hex digits by TryHex. Both leave white in the out value when they fail, so a caller that
 * ignores the result still has a visible colour. ToString writes eight hex digits that TryParse
 * can read back, to the nearest of 256 steps.
 */
using System.Globalization;

namespace Orrery;

/// <summary>A colour with straight alpha; components above 1 are allowed and brighten.</summary>
public struct Color(float r, float g, float b, float a = 1) : IEquatable<Color>
{
    /// <summary>
    /// Names as they are written in text, which differ from the properties in places: "green" is
    /// half bright and "lime" is the green property, and "yellow" is pure where the property is a
    /// little warmer.
    /// </summary>
    private static readonly (string, Color)[] names =
    [
        ("white", white), ("black", black), ("red", red), ("green", new(0, 0.5f, 0)), ("lime", green), ("blue", blue),
        ("yellow", new(1, 1, 0)), ("grey", grey), ("gray", grey), ("cyan", new(0, 1, 1)), ("magenta", new(1, 0, 1)),
        ("orange", new(1, 0.65f, 0)), ("purple", new(0.5f, 0, 0.5f)), ("silver", new(0.75f, 0.75f, 0.75f)), ("clear", clear),
    ];

    public float r = r;
    public float g = g;
    public float b = b;
    public float a = a;

    public static Color white => new(1, 1, 1);
    public static Color black => new(0, 0, 0);
    /// <summary>
    /// The default skips the constructor, so alpha is 0 here and not its usual 1.
    /// </summary>
    public static Color clear => default;
    public static Color red => new(1, 0, 0);
    public static Color green => new(0, 1, 0);
    public static Color blue => new(0, 0, 1);
    public static Color yellow => new(1, 0.92f, 0.016f);
    public static Color grey => new(0.5f, 0.5f, 0.5f);

    public readonly Color WithAlpha(float alpha) => new(r, g, b, alpha);

    public static Color Lerp(Color a, Color b, float t)
    {
        // Holds t in 0 to 1, so the result never runs past either colour.
        t = Math.Clamp(t, 0f, 1f);
        return new Color(a.r + (b.r - a.r) * t, a.g + (b.g - a.g) * t, a.b + (b.b - a.b) * t, a.a + (b.a - a.a) * t);
    }

    /// <summary>Changes each part by no more than a given amount on the way to another colour.</summary>
    public readonly Color Toward(Color other, float most) => new(
        r + Math.Clamp(other.r - r, -most, most), g + Math.Clamp(other.g - g, -most, most),
        b + Math.Clamp(other.b - b, -most, most), a + Math.Clamp(other.a - a, -most, most));

    /// <summary>Reads "#RGB", "#RRGGBB" or "#RRGGBBAA" (the "#" may be missing) or a colour's name.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = white;
        if (text.IsEmpty) return false;
        if (text[0] != '#' && TryName(text, out color)) return true;
        // A lone "#" leaves no digits, and the length check below turns it down.
        var hex = text[0] == '#' ? text[1..] : text;
        return hex.Length switch
        {
            3 => TryHex(hex, 1, out color),
            6 or 8 => TryHex(hex, 2, out color),
            _ => false,
        };
    }

    private static bool TryHex(ReadOnlySpan<char> hex, int digits, out Color color)
    {
        color = white;
        // Alpha starts at 1 and stays so when three or six digits give no fourth part.
        Span<float> parts = [1, 1, 1, 1];
        for (var i = 0; i * digits < hex.Length; i++)
        {
            if (!byte.TryParse(hex.Slice(i * digits, digits), NumberStyles.AllowHexSpecifier, null, out var value)) return false;
            // One digit counts up to 15 and two up to 255, so "F" and "FF" both give 1, and "8"
            // gives 8 / 15 = 0.53.
            parts[i] = value / (digits == 1 ? 15f : 255f);
        }
        color = new Color(parts[0], parts[1], parts[2], parts[3]);
        return true;
    }

    private static bool TryName(ReadOnlySpan<char> name, out Color color)
    {
        foreach (var (known, value) in names)
        {
            if (!name.Equals(known, StringComparison.OrdinalIgnoreCase)) continue;
            color = value;
            return true;
        }
        color = white;
        return false;
    }

    /// <summary>
    /// Multiplies part by part, alpha too: white changes nothing, and black keeps only alpha.
    /// </summary>
    public static Color operator *(Color a, Color b) => new(a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a);
    public static bool operator ==(Color a, Color b) => a.r == b.r && a.g == b.g && a.b == b.b && a.a == b.a;
    public static bool operator !=(Color a, Color b) => !(a == b);

    public readonly bool Equals(Color other) => this == other;
    public override readonly bool Equals(object? obj) => obj is Color c && this == c;
    public override readonly int GetHashCode() => HashCode.Combine(r, g, b, a);
    public override readonly string ToString() => $"#{Byte(r):X2}{Byte(g):X2}{Byte(b):X2}{Byte(a):X2}";

    /// <summary>
    /// Clamps before the cast, so a part of 1.5 is written as FF and its extra brightness is lost;
    /// 0.5 becomes 127.5, rounded to 128 or 80 in hex.
    /// </summary>
    private static byte Byte(float part) => (byte)Math.Clamp(MathF.Round(part * 255), 0, 255);
}
