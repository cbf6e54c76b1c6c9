namespace Game;

/// <summary>Small helpers of the screens.</summary>
public static partial class QXUtils
{
    /// <summary>Puts a text into a colour.</summary>
    public static string TextColor(string text, Color color) => $"<color=#{KestColor.ColorToHexStr(color)}>{text}</color>";
}
