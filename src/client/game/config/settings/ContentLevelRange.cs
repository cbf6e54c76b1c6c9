namespace Game;

/// <summary>Draws whole numbers from ranges that are given for the content levels 0 and 100.</summary>
internal static class ContentLevelRange
{
    private const float highestLevel = 200;

    /// <summary>A number between both ends, which are possible too.</summary>
    public static int Draw(float cLevel, float min, float max, float minAt100, float maxAt100)
    {
        var share = Math.Clamp(cLevel, 0, highestLevel) / 100;
        var low = share * (minAt100 - min) + min;
        var high = share * (maxAt100 - max) + max;
        return KestRandom.Range(Numbers.Truncate(low), Numbers.Truncate(high) + 1);
    }
}
