using System.Globalization;

namespace Game;

/// <summary>Colours as the texts of tables and rich text: eight hexadecimal digits RRGGBBAA.</summary>
public static class KestColor
{
    /// <summary>A text that is no such number gives transparent black.</summary>
    public static Color HexStrToColor(string? hex) => Read(hex, Color.clear);

    /// <summary>Allows a "#" in front; a text that is no such number gives the default.</summary>
    public static Color HexStrToColor(string? hex, Color defaultValue) => Read(hex?.StartsWith('#') == true ? hex[1..] : hex, defaultValue);

    private static Color Read(string? hex, Color defaultValue) =>
        uint.TryParse(hex, NumberStyles.AllowHexSpecifier, Numbers.culture, out var value) ? HexToColor(value) : defaultValue;

    /// <summary>The colour of a number such as 0xFF8000FF.</summary>
    public static Color HexToColor(long hex) => new(Channel(hex >> 24), Channel(hex >> 16), Channel(hex >> 8), Channel(hex));

    private static float Channel(long bits) => (bits & 0xff) / 255f;

    public static string ColorToHexStr(Color c, bool symbol = false) =>
        $"{(symbol ? "#" : "")}{Digits(c.r):X2}{Digits(c.g):X2}{Digits(c.b):X2}{Digits(c.a):X2}";

    private static int Digits(float channel) => Numbers.Round(Math.Clamp(channel, 0, 1) * 255);

    /// <summary>The colour with another alpha.</summary>
    public static Color Alpha(Color c, float a) => c.WithAlpha(a);

    /// <summary>A colour by hue, saturation and value, each from 0 to 1.</summary>
    public static Color FromHsv(float hue, float saturation, float value)
    {
        float Channel(int offset)
        {
            var sector = (offset + hue * 6) % 6;
            return value - value * saturation * Math.Clamp(MathF.Min(sector, 4 - sector), 0, 1);
        }
        return new Color(Channel(5), Channel(3), Channel(1));
    }
}
