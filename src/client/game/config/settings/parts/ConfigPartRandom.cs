using System.Xml.Serialization;

namespace Game;

/// <summary>How new parts are rolled.</summary>
[XmlRoot("PartRandom")]
public sealed class ConfigPartRandom
{
    public const int MaxILvl = 100;

    private static readonly KestWeightEvent<PartRType> kinds = KestWeightEvent<PartRType>.New();

    public required RandomRange Protential;
    [Entries("Quality", PartQuality.QualityMaxCount)] public required RandomRange[] Ilvl;
    [Entries("Quality")] public required KestXmlFieldInt[] IlvlSpecial;
    [Entries("RType", (int)PartRType.__Count)] public required KindChance[] ProbRType;
    public required AffixWeights AffixRandom;

    /// <summary>The chance in percent that a rolled affix is a suffix.</summary>
    public required KestXmlFieldFloat AffixPostProb;

    public static ConfigPartRandom _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigPartRandom>(Tables.config, "PartRandom", table => _ = table);

    public static int RandomGet_Ilvl(int quality, float cLevel) => _.Ilvl[quality].Roll(cLevel);
    public static int RandomGet_Protential(float cLevel) => _.Protential.Roll(cLevel);
    public static PartRType RandomGet_RType(int quality) => RandomGet_RType(quality, []);

    /// <summary>Draws a kind that the quality can have; one of the given kinds, if there are any.</summary>
    public static PartRType RandomGet_RType(int quality, PartRType[] types)
    {
        kinds.Clear();
        for (var i = 0; i < _.ProbRType.Length; i++)
            if (quality >= _.ProbRType[i].qualityRequire && (types.Length == 0 || types.Contains((PartRType)i)))
                kinds.AddEvent((PartRType)i, _.ProbRType[i].weight);
        return kinds.Get();
    }

    public static int IlvlMax(int quality) => _.Ilvl[quality].stMax;
    public static int IlvlMin(int quality) => _.Ilvl[quality].min;
    public static int ProtentialStandard() => 0;

    /// <summary>A range that widens from content level 0 to 100 and beyond.</summary>
    public sealed class RandomRange
    {
        /// <summary>The range at content level 0.</summary>
        [XmlAttribute] public int min, max;

        /// <summary>The range at content level 100.</summary>
        [XmlAttribute] public int clMin, clMax;

        /// <summary>No roll comes out higher.</summary>
        [XmlAttribute] public int stMax;

        public int Roll(float cLevel) => Math.Clamp(ContentLevelRange.Draw(cLevel, min, max, clMin, clMax), 0, stMax);
    }

    /// <summary>How often a kind of parts is drawn, and from which quality on.</summary>
    public sealed class KindChance
    {
        [XmlAttribute] public float weight;
        [XmlAttribute] public int qualityRequire;
    }

    /// <summary>How much rarer an affix is that lies two or one qualities below the part, or that only half fits it.</summary>
    public sealed class AffixWeights
    {
        [XmlAttribute] public float weightReduceD2, weightReduceD1, weightReduceH;
    }
}
