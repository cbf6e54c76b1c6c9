namespace Game;

/// <summary>How the colour of a side is mixed with white before something wears it.</summary>
internal static class FactionTint
{
    /// <summary>The side's colour, moved towards white, with the alpha of the colour that it replaces.</summary>
    internal static Color Of(Color side, float whiteLerp, Color replaced) =>
        Color.Lerp(side, Color.white, whiteLerp).WithAlpha(replaced.a);
}
