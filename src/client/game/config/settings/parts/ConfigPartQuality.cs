using System.Xml.Serialization;

namespace Game;

/// <summary>What each quality of parts looks like, unlocks and allows.</summary>
[XmlRoot("PartQuality")]
public sealed class ConfigPartQuality
{
    [Entries("Quality", PartQuality.QualityMaxCount)] public required KestXmlFieldString[] Color;
    [Entries("Quality", PartQuality.QualityMaxCount)] public required StarUpUnlock[] StarUpUnlockCharCondition;
    [Entries("PartSub", (int)PartSub.__Count)] public required AffixCounts[] AffixCount;

    /// <summary>First for main frames, then for all other parts.</summary>
    [Entries("Type", 2)] public required Operations[] OperEnable;

    public static ConfigPartQuality _ { get; private set; } = null!;

    public static Color[] color { get; private set; } = [];

    /// <summary>By kind of part: the most affixes that one of its qualities has.</summary>
    public static int[] maxAffixCount { get; private set; } = [];

    /// <summary>By kind of part: the affixes of the best quality that is drawn at random.</summary>
    public static int[] stdAffixCount { get; private set; } = [];

    public static bool Init() => Tables.Load<ConfigPartQuality>(Tables.config, "PartQuality", Use);

    public static int Get_AffixCountPre(int sub, int quality) => _.AffixCount[sub][quality].pre;
    public static int Get_AffixCountPost(int sub, int quality) => _.AffixCount[sub][quality].post;
    public static int Get_AffixCountRandom(int sub, int quality) => _.AffixCount[sub][quality].random;
    public static Color Get_Color(int quality) => color[quality];
    public static Operation Get_TypeOperEnable(int type, int quality) => _.OperEnable[type == (int)PartType.MainFrame ? 0 : 1][quality];

    private static void Use(ConfigPartQuality table)
    {
        // The first kind stands for none and has no qualities.
        var kinds = table.AffixCount.Skip(1).ToArray();
        if (Array.FindIndex(kinds, kind => kind.qualities.Length < PartQuality.QualityMaxCount) is >= 0 and var lacking)
            throw new FormatException($"<AffixCount> has too few qualities for {(PartSub)(lacking + 1)}");
        _ = table;
        color = [.. table.Color.Select(field => KestColor.HexStrToColor(field.value))];
        maxAffixCount = [0, .. kinds.Select(kind => kind.max)];
        stdAffixCount = [0, .. kinds.Select(kind => kind.std)];
    }

    /// <summary>
    /// With how many stars the first to fifth block of a part's star-up characteristics and skills counts; below 1 never.
    /// </summary>
    public sealed class StarUpUnlock
    {
        [XmlAttribute] public int c1, c2, c3, c4, c5;

        public int this[int block] => block switch { 1 => c1, 2 => c2, 3 => c3, 4 => c4, 5 => c5, _ => 0 };
    }

    /// <summary>How many affixes the parts of one kind have, by quality.</summary>
    public sealed class AffixCounts
    {
        [XmlElement("Quality")] public AffixCountItem[] qualities = [];

        public AffixCountItem this[int quality] => qualities[quality];
        public int max => qualities.Max(item => item.total);
        public int std => qualities[PartQuality.Epic3].total;
    }

    /// <summary>How many prefixes, suffixes and affixes of either kind a new part has.</summary>
    public sealed class AffixCountItem
    {
        [XmlAttribute] public int pre, post, random;

        public int total => pre + post + random;
    }

    /// <summary>What may be done with parts, by quality.</summary>
    public sealed class Operations
    {
        [Entries("Quality", PartQuality.QualityMaxCount), XmlElement("Quality")] public Operation[] qualities = [];

        public Operation this[int quality] => qualities[quality];
    }

    /// <summary>What may be done with a part.</summary>
    public sealed class Operation
    {
        [XmlAttribute] public bool resolve, starUp, sell, recast;
    }
}
