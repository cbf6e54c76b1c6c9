namespace Game;

/// <summary>The short names under which a part and its change records hold their values.</summary>
public static class PartField
{
    public const string name = "n";
    public const string quality = "q";
    public const string itemLevel = "i";
    public const string level = "l";
    public const string stars = "s";
    public const string potential = "p";
    public const string affixes = "a";
    public const string state = "t";
    public const string marks = "f";

    /// <summary>All its whole numbers, with the id.</summary>
    public static readonly string[] numbers = ["id", quality, itemLevel, level, stars, potential];
}
