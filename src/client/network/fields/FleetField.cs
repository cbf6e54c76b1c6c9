namespace Game;

/// <summary>The short names under which cruise fleets and fleets of five against five hold their values.</summary>
public static class FleetField
{
    /// <summary>0 while the fleet is locked.</summary>
    public const string level = "l";

    public const string designIds = "c";
    public const string score = "r";
    public const string battlesLeft = "b";
    public const string refilledAt = "t";

    /// <summary>How far the last battle has come.</summary>
    public const string playState = "y";

    /// <summary>Only in five against five, where it has the letter of a cruise fleet's units.</summary>
    public const string isPublished = "u";

    // The others are those of cruise fleets alone.
    public const string unitNames = "u";
    public const string sailedAt = "a";
    public const string sailCount = "i";
    public const string winPoints = "p";
    public const string wins = "w";
    public const string isAgainstPlayer = "v";
}
