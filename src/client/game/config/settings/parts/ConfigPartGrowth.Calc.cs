/*
 * Turns the level, stars, quality and potential of a part or skill into the amounts that they add
 * to its values. The public methods work with static factors, which Init has to load first: until
 * then the arrays by quality are empty and indexing them throws. Attributes go through LevelFactor
 * and StarFactor, which take the potential from the part; characteristics share CharValue, and
 * both generic levels share one formula. Level 1 is the starting point, so levels count as level -
 * 1, while stars count in full.
 */
namespace Game;

/// <content>What a level, a star or a point of potential adds.</content>
public sealed partial class ConfigPartGrowth
{
    /// <summary>
    /// The quality indexes both arrays directly, so a negative one throws here, whereas the skill
    /// methods raise it to 0. With entries of 0.5 and 0.01, a potential of 10 gives 0.5 + 0.01 * 10
    /// = 0.6.
    /// </summary>
    public static float GetAttrStarUpFactor(int quality, int potential) =>
        qualityStarUpAddFactor[quality] + qualityPotentialStarUpAddFactor[quality] * potential;

    public static float GetPotentiaAttrLevelUpFactor(int pretential) => potentialAttrLevelUpFactor * pretential + 1;
    public static float GetPotentiaCharLevelUpFactor(int pretential) => potentiaCharLevelUpFactor * pretential + 1;
    public static float GetPotentiaCharBaseFactor(int pretential) => potentiaCharBaseFactor * pretential + 1;

    /// <summary>All that levels and stars add to an attribute of a part.</summary>
    public static void GetUp(out int levelUp, out int starUp, Part part, int base1, int levelUp1, int starUp1)
    {
        levelUp = AttributeValueFmt.I(LevelFactor(part) * (levelUp1 * (part.level - 1)));
        // Stars add in two ways: as a share of the growth per level, which is scaled and
        // converted, and as the flat starUp1, which is not scaled. With 2 stars, a factor of 0.5,
        // levelUp1 10 and starUp1 3 this is 10 + 6 = 16.
        starUp = AttributeValueFmt.I(StarFactor(part) * (part.star * levelUp1)) + part.star * starUp1;
    }

    public static void GetUp(out float levelUp, out float starUp, Part part, float base1, float levelUp1, float starUp1)
    {
        levelUp = AttributeValueFmt.F(LevelFactor(part) * ((part.level - 1) * levelUp1));
        starUp = part.star * starUp1 + AttributeValueFmt.F(part.star * levelUp1 * StarFactor(part));
    }

    /// <summary>
    /// Converts a single step by itself, so the steps summed up can differ from GetUp, which
    /// converts the whole growth once.
    /// </summary>
    public static void GetOneLevelUpAdd(out int value, Part part, int base1, int levelUp1, int starUp1) =>
        value = AttributeValueFmt.I(LevelFactor(part) * levelUp1);

    public static void GetOneLevelUpAdd(out float value, Part part, float base1, float levelUp1, float starUp1) =>
        value = AttributeValueFmt.F(LevelFactor(part) * levelUp1);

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
        starUpAdd1 = qualityStarUpSkillLevelFactor[Math.Max(quality, 0)] * levelUp1 * starLevelFactor;
        starUpAdd = starUpAdd1 * star;
        // The result already holds starUpAdd, so a caller must not add that value again.
        return (level - 1) * levelUp1 + starUpAdd;
    }

    public static float GetSkillStarUp(int level, int star, float starUp1, int quality) => star * starUp1;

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
        var value = (level - 1) * valueLevelUpAdd + valueBase
            + (star * valueStarUpAdd + qualityStarUpAddFactor[quality] * star * starLevelFactor * valueLevelUpAdd);
        // The percentage is applied last and so covers base, levels and stars alike. A value of
        // 140 with 10 percent per star and 2 stars becomes 140 + 140 * 20 * 0.01 = 168.
        return value + value * (qualityStarUpCharBaseAddPercent[quality] * star) * 0.01f;
    }

    // Two decimals, cut off.
    private static float GenericLevel(float[] factors, int level, int star, int quality) =>
        Numbers.Truncate((factors[Math.Max(quality, 0)] * star + (level - 1)) * 100) * 0.01f;
}
