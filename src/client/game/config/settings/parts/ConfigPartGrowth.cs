/*
 * Loads the growth table and computes from it what levels and stars add to parts and skills. Init
 * hands the loaded table to Use, which keeps it in _ and fills the static properties, adding the
 * general star factors to those of each quality. The formulas read only these properties, so they
 * depend on Init having run, and loading again changes their results. Attribute methods take
 * quality and potential from the part, characteristics go through CharValue, and the generic
 * levels express levels and stars as one number.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>By how much the numbers of a part grow with its level, stars, quality and potential.</summary>
[XmlRoot("PartGrowth")]
public sealed class ConfigPartGrowth
{
    public required KestXmlFieldFloat PowerCostLevelUpAddRate, PowerCostStarUpAddRate;
    /// <summary>
    /// The last three are added per point of potential to a factor that starts at 1: 0.02 at a
    /// potential of 10 gives 1.2.
    /// </summary>
    public required KestXmlFieldFloat PotentialAttrBaseFactor, PotentialAttrLevelUpFactor, PotentialCharBaseFactor,
        PotentialCharLevelUpFactor;
    /// <summary>
    /// The share common to all qualities; Use adds the entry of each quality to it.
    /// StarUpCharBaseAddPercent is in percent, the other two are plain factors.
    /// </summary>
    public required KestXmlFieldFloat StarUpAddFactor, StarUpCharBaseAddPercent, StarUpSkillLevelFactor;
    public required KestXmlFieldFloat SkillAttrAddPercentByPowerLeft, BaseValueSpecialQualityFactor, BaseValueRandomQualityFactor;
    public required KestXmlFieldFloat GenericScoreRandomQualityFactor, GenericScoreRandomQualityAffixBase, GenericScoreSpecialQualityFactor;
    public required KestXmlFieldFloat ScoreBaseValueFactor, ScoreLevelAddRate, ScoreStarCharAddRate, ScoreIlvlAddRate;

    /// <summary>
    /// The first, third and fourth are differences from the general numbers, so an entry of 0
    /// leaves a quality at the general one. StarUpAddPotentiaAddByQuality has no general number and
    /// counts alone.
    /// </summary>
    [Entries("Quality", PartQuality.QualityMaxCount)]
    public required KestXmlFieldFloat[] StarUpAddFactorAddByQuality, StarUpAddPotentiaAddByQuality, StarUpCharBaseAddPercentAddByQuality,
        StarUpSkillLevelFactorAddByQuality, StarUpUnlockCharValueAddRate;

    [Entries("PartSub", (int)PartSub.__Count)]
    public required KestXmlFieldFloat[] BaseValuePartSubFactor;

    /// <summary>
    /// Null until Use has run, so code that reads the table directly has to come after Init.
    /// </summary>
    public static ConfigPartGrowth _ { get; private set; } = null!;

    /// <summary>
    /// The number without the share of the quality. ConfigPartPrice works out selling prices with
    /// it, while the formulas here take the sums by quality.
    /// </summary>
    public static float starUpAddFactor { get; private set; }
    public static float starUpCharBaseAddPercent { get; private set; }
    public static float starUpSkillLevelFactor { get; private set; }
    /// <summary>
    /// Empty until the table is loaded. Use assigns a new array instead of changing the old one, so
    /// an array kept from before a reload still has the old numbers.
    /// </summary>
    public static float[] qualityStarUpAddFactor { get; private set; } = [];
    public static float[] qualityPotentialStarUpAddFactor { get; private set; } = [];
    public static float[] qualityStarUpCharBaseAddPercent { get; private set; } = [];
    public static float[] qualityStarUpSkillLevelFactor { get; private set; } = [];
    public static float potentialAttrLevelUpFactor { get; private set; }
    public static float potentiaCharLevelUpFactor { get; private set; }
    public static float potentiaCharBaseFactor { get; private set; }
    public static float powerCostLevelUpAddRate { get; private set; }
    public static float powerCostStarUpAddRate { get; private set; }
    public static float scoreBaseValueFactor { get; private set; }
    public static float scoreLevelAddRate { get; private set; }
    public static float scoreStarCharAddRate { get; private set; }
    public static float scoreIlvlAddRate { get; private set; }

    public static bool Init() => Tables.Load<ConfigPartGrowth>(Tables.config, "PartGrowth", Use);

    private static void Use(ConfigPartGrowth table)
    {
        _ = table;
        starUpAddFactor = table.StarUpAddFactor;
        starUpCharBaseAddPercent = table.StarUpCharBaseAddPercent;
        starUpSkillLevelFactor = table.StarUpSkillLevelFactor;
        // The general factors must be set before these sums, which read them back from the static
        // properties; otherwise a first load would add 0 instead.
        qualityStarUpAddFactor = Sums(starUpAddFactor, table.StarUpAddFactorAddByQuality);
        qualityPotentialStarUpAddFactor = Sums(0, table.StarUpAddPotentiaAddByQuality);
        qualityStarUpCharBaseAddPercent = Sums(starUpCharBaseAddPercent, table.StarUpCharBaseAddPercentAddByQuality);
        qualityStarUpSkillLevelFactor = Sums(starUpSkillLevelFactor, table.StarUpSkillLevelFactorAddByQuality);
        potentialAttrLevelUpFactor = table.PotentialAttrLevelUpFactor;
        potentiaCharLevelUpFactor = table.PotentialCharLevelUpFactor;
        potentiaCharBaseFactor = table.PotentialCharBaseFactor;
        powerCostLevelUpAddRate = table.PowerCostLevelUpAddRate;
        powerCostStarUpAddRate = table.PowerCostStarUpAddRate;
        scoreBaseValueFactor = table.ScoreBaseValueFactor;
        scoreLevelAddRate = table.ScoreLevelAddRate;
        scoreStarCharAddRate = table.ScoreStarCharAddRate;
        scoreIlvlAddRate = table.ScoreIlvlAddRate;
    }

    /// <summary>
    /// A basic of 0.5 and entries of 0, 0.1 and 0.2 give 0.5, 0.6 and 0.7, so the index stays the
    /// quality.
    /// </summary>
    private static float[] Sums(float basic, KestXmlFieldFloat[] byQuality) => [.. byQuality.Select(add => basic + add)];

    public static float GetAttrStarUpFactor(int quality, int potential) =>
        qualityStarUpAddFactor[quality] + qualityPotentialStarUpAddFactor[quality] * potential;

    /// <summary>
    /// A potential of 0 gives 1, which leaves the growth per level as it is.
    /// </summary>
    public static float GetPotentiaAttrLevelUpFactor(int pretential) => potentialAttrLevelUpFactor * pretential + 1;
    public static float GetPotentiaCharLevelUpFactor(int pretential) => potentiaCharLevelUpFactor * pretential + 1;
    public static float GetPotentiaCharBaseFactor(int pretential) => potentiaCharBaseFactor * pretential + 1;

    /// <summary>All that levels and stars add to an attribute of a part.</summary>
    public static void GetUp(out int levelUp, out int starUp, Part part, int base1, int levelUp1, int starUp1)
    {
        // A part at level 1 has no level growth yet. At level 5, with levelUp1 10 and a factor of
        // 1.2, it is 1.2 * 40 = 48, converted once for all levels.
        levelUp = AttributeValueFmt.I(LevelFactor(part) * (levelUp1 * (part.level - 1)));
        // Quality and potential scale only the share that follows the growth per level; starUp1
        // counts flat for each star.
        starUp = AttributeValueFmt.I(StarFactor(part) * (part.star * levelUp1)) + part.star * starUp1;
    }

    public static void GetUp(out float levelUp, out float starUp, Part part, float base1, float levelUp1, float starUp1)
    {
        levelUp = AttributeValueFmt.F(LevelFactor(part) * ((part.level - 1) * levelUp1));
        starUp = part.star * starUp1 + AttributeValueFmt.F(part.star * levelUp1 * StarFactor(part));
    }

    /// <summary>
    /// Growth per level is constant, so the part's present level does not matter, only its
    /// potential.
    /// </summary>
    public static void GetOneLevelUpAdd(out int value, Part part, int base1, int levelUp1, int starUp1) =>
        value = AttributeValueFmt.I(LevelFactor(part) * levelUp1);

    public static void GetOneLevelUpAdd(out float value, Part part, float base1, float levelUp1, float starUp1) =>
        value = AttributeValueFmt.F(LevelFactor(part) * levelUp1);

    /// <summary>
    /// The same split as in GetUp, for one star: a scaled share of levelUp1 plus the flat starUp1.
    /// </summary>
    public static void GetOneStarUpAdd(out int value, Part part, int base1, int levelUp1, int starUp1) =>
        value = starUp1 + AttributeValueFmt.I(StarFactor(part) * levelUp1);

    public static void GetOneStarUpAdd(out float value, Part part, float base1, float levelUp1, float starUp1) =>
        value = AttributeValueFmt.F(StarFactor(part) * levelUp1) + starUp1;

    /// <summary>The value of a characteristic.</summary>
    public static float GetCharFloat(
        float valueBase, float valueLevelUpAdd, float valueStarUpAdd, float starLevelFactor, int level, int star,
        int potential, int quality) =>
        AttributeValueFmt.F(CharValue(valueBase, valueLevelUpAdd, valueStarUpAdd, starLevelFactor, level, star, quality));

    public static int GetCharInt(
        float valueBase, float valueLevelUpAdd, float valueStarUpAdd, float starLevelFactor, int level, int star,
        int potential, int quality) =>
        AttributeValueFmt.I(CharValue(valueBase, valueLevelUpAdd, valueStarUpAdd, starLevelFactor, level, star, quality));

    /// <summary>All that levels and stars add to an attribute of a skill.</summary>
    public static float GetSkillLevelUp(
        int level, int star, float levelUp1, int quality, float starLevelFactor, out float starUpAdd, out float starUpAdd1)
    {
        // A negative quality counts as 0 instead of running off the array. With a factor of 0.5,
        // levelUp1 2 and starLevelFactor 1, one star is worth 1.
        starUpAdd1 = qualityStarUpSkillLevelFactor[Math.Max(quality, 0)] * levelUp1 * starLevelFactor;
        starUpAdd = starUpAdd1 * star;
        // At level 4 with 3 such stars this is 3 * 2 + 3 = 9, with starUpAdd included.
        return (level - 1) * levelUp1 + starUpAdd;
    }

    public static float GetSkillStarUp(int level, int star, float starUp1, int quality) => star * starUp1;

    /// <summary>
    /// Leaves out starLevelFactor, so it matches the starUpAdd1 of GetSkillLevelUp when that factor
    /// is 1.
    /// </summary>
    public static float GetOneSkillStarUpAdd(int level, int star, float levelUp1, int quality) =>
        qualityStarUpSkillLevelFactor[Math.Max(quality, 0)] * levelUp1;

    /// <summary>How many levels a part's level and stars are worth.</summary>
    public static float GetGenericLevel(int level, int star, int quality) => GenericLevel(qualityStarUpAddFactor, level, star, quality);

    /// <summary>How many levels a skill's level and stars are worth.</summary>
    public static float GetSkillenericLevel(int level, int star, int quality) =>
        GenericLevel(qualityStarUpSkillLevelFactor, level, star, quality);

    private static float LevelFactor(Part part) => GetPotentiaAttrLevelUpFactor(part.potential);
    private static float StarFactor(Part part) => GetAttrStarUpFactor(part.quality, part.potential);

    private static float CharValue(
        float valueBase, float valueLevelUpAdd, float valueStarUpAdd, float starLevelFactor, int level, int star, int quality)
    {
        // Each star brings valueStarUpAdd and a fraction of valueLevelUpAdd. With base 100, level
        // 3, 2 stars, 10 per level, 5 per star, a quality factor of 0.5 and starLevelFactor 1 this
        // is 20 + 100 + (10 + 10) = 140.
        var value = (level - 1) * valueLevelUpAdd + valueBase
            + (star * valueStarUpAdd + qualityStarUpAddFactor[quality] * star * starLevelFactor * valueLevelUpAdd);
        // The percentage raises the gains from levels and stars as well as the base, so it has to
        // follow the sum.
        return value + value * (qualityStarUpCharBaseAddPercent[quality] * star) * 0.01f;
    }

    // Two decimals, cut off.
    private static float GenericLevel(float[] factors, int level, int star, int quality) =>
        Numbers.Truncate((factors[Math.Max(quality, 0)] * star + (level - 1)) * 100) * 0.01f;
}
