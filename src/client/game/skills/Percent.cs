namespace Game;

/// <summary>Percentages of whole numbers, as skills and buffs take them.</summary>
internal static class Percent
{
    /// <summary>The fraction is cut off.</summary>
    internal static int Of(float percent, int whole) => Numbers.Truncate(percent * whole / 100);

    internal static int RoundedUp(float percent, int whole) => Numbers.Truncate(MathF.Ceiling(percent * whole / 100));
}
