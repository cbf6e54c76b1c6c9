using System.Xml.Serialization;

namespace Game;

/// <summary>How many blueprints a reward holds.</summary>
[XmlRoot("BlueprintRandom")]
public sealed class ConfigBlueprintRandom
{
    [Entries("Quality", PartQuality.QualityMaxCount)] public required CountRange[] RewardCount;

    public static ConfigBlueprintRandom _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigBlueprintRandom>(Tables.config, "BlueprintRandom", table => _ = table);

    public static int RandomGet_RewardCount(int quality, int cLevel) =>
        RandomGet_RewardCount(quality, cLevel, _.RewardCount[quality].min, _.RewardCount[quality].max);

    public static int RandomGet_RewardCount(int quality, int cLevel, int min, int max)
    {
        var range = _.RewardCount[quality];
        return range._Align(ContentLevelRange.Draw(cLevel, min, max, range.clevelMinExp, range.clevelMaxExp));
    }

    /// <summary>The range at the content levels 0 and 100.</summary>
    public sealed class CountRange
    {
        [XmlAttribute] public int min, max, clevelMinExp, clevelMaxExp;

        /// <summary>Counts are cut off to a multiple of it; below 1 they stay.</summary>
        [XmlAttribute] public int align;

        public int _Align(int v) => align < 1 ? v : v / align * align;
    }
}
