namespace Game;

/// <content>Draws the names of parts, among those that the player may find; null when there is none.</content>
public static partial class PartRandom
{
    /// <param name="cLevel">Parts of special qualities that need a higher one aren't drawn; below 1 all of them are.</param>
    public static string? Pick(int quality, int cLevel) => PickAnyType(quality, cLevel, int.MinValue, $"{quality},{cLevel}");

    public static string? Pick(int quality, int maxCLevel, int minCLevel) =>
        PickAnyType(quality, maxCLevel, minCLevel, $"{quality},maxCLevel={maxCLevel},minCLevel={minCLevel}");

    public static string? Pick(int quality, PartRType type, int cLevel) =>
        PickerOf(quality, type)?.Get(Findable(quality, cLevel, int.MinValue));

    /// <summary>Any part of a quality, whatever the player may find.</summary>
    public static DataPart? CreatePart_Quality(int quality, int cLevel)
    {
        var name = PickerOf(quality, ConfigPartRandom.RandomGet_RType(quality))?.Get();
        return CreatePart_NameQuality(name ?? "", quality, cLevel);
    }

    private static string? PickAnyType(int quality, int maxCLevel, int minCLevel, string request)
    {
        var isSpecial = quality > lastRolledQuality;
        var name = isSpecial
            ? PickerOf(quality, null)?.Get(Findable(quality, maxCLevel, minCLevel))
            : Pick(quality, ConfigPartRandom.RandomGet_RType(quality), maxCLevel);
        if (name is not null) return name;
        var specialDraw = maxCLevel < 1 ? "special cLevel<=0" : "special cLevel>0";
        var draw = isSpecial ? specialDraw : "random";
        KestLog.Error($"PartRandom.Pick({request}): {draw} : name is null");
        return null;
    }

    /// <summary>Immortal parts are never drawn.</summary>
    private static KestConditionalWeightEvent<string, PartDefine.WECondition>? PickerOf(int quality, PartRType? type)
    {
        if (quality >= PartQuality.Immortal10) return null;
        return type is { } kind ? PartDefine.GetWERType(quality).GetValueOrDefault(kind) : PartDefine.GetWEAll(quality);
    }

    private static Func<PartDefine.WECondition, bool> Findable(int quality, int maxCLevel, int minCLevel)
    {
        var anyLevel = quality <= lastRolledQuality || maxCLevel < 1;
        bool IsInReach(float cLevel) => anyLevel || (cLevel >= minCLevel && cLevel <= maxCLevel);
        return part => IsInReach(part.cLevelRequire) && QXWorldData.permissions.HasPartPackage(part.package);
    }
}
