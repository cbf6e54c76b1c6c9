namespace Game;

/// <summary>The short names under which items, collections, permissions and renowns hold their values.</summary>
public static class CountedField
{
    public const string amount = "a";

    /// <summary>Of a collection, as is the time at which its activity last took it back.</summary>
    public const string name = "n";

    public const string resetAt = "r";

    /// <summary>Of a renown, as are the lists of what was claimed at each level.</summary>
    public const string level = "l";

    public const string affixClaims = "c1";
    public const string rewardClaims = "c2";
}
