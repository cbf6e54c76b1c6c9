namespace Game;

/// <content>What follows from a part's definition and affixes.</content>
public partial class DataPart
{
    private static readonly (int least, string letter)[] grades = [(120, "S+"), (110, "S"), (100, "S-"), (90, "A"), (80, "B"), (60, "C")];

    public PartType type = PartType.Error;
    public PartSub sub;

    public int baseValue;
    public int genericScore;

    /// <summary>The generic score as a letter, from "D" to "S+".</summary>
    public string genericScoreLevel => grades.FirstOrDefault(grade => genericScore >= grade.least).letter ?? "D";

    /// <summary>What the part is worth, with its levels, stars and potential.</summary>
    public int score
    {
        get
        {
            var table = ConfigPartGrowth._;
            var growth = (table.StarUpAddFactor * star + (level - 1)) * (table.PotentialAttrLevelUpFactor * potential + 1);
            var worth = (table.ScoreLevelAddRate * growth + 1) * baseValue * (table.ScoreStarCharAddRate * star + 1);
            return Numbers.Truncate(MathF.Ceiling(table.ScoreBaseValueFactor * worth));
        }
    }

    public int powerCost => GetPowerCost(level, star);

    /// <summary>What may be done with a part of its kind and quality.</summary>
    internal ConfigPartQuality.Operation allowed => ConfigPartQuality.Get_TypeOperEnable((int)type, quality);

    public int GetPowerCost(int level, int star) => Part.CalcPowerCost(PartDefine.GetPowerCost(name), level, star);
    public int GetLevelUpMoneyCost(int level) => ConfigPartPrice.GetPartLevelUpMoneyCost(this, level);
    public int GetSellMoney() => ConfigPartPrice.GetPartSellMoney(this);
    public string GetSetName() => InfoPartSet.GetWithPartName(name)?.name ?? "";
    public bool HasAffix(string affixId) => affixIds.Contains(affixId);

    /// <summary>Whether the part has an affix that differs from the given one only in its tier.</summary>
    public bool HasAffixGroup(string affixId)
    {
        if (InfoAffix.Get(affixId) is { } target && affixIds.TrueForAll(id => InfoAffix.Get(id) is not null))
            return affixIds.Exists(id => GroupOf(InfoAffix.Get(id)!) == GroupOf(target));
        KestLog.Error($"Part.HasAffixGroup: exception: targetAffixId={affixId} :an affix has no definition");
        return false;
    }

    /// <summary>Tests its quality against a filter of the tables: "3" that one, "1,3" each of them, "3+" that one and better.</summary>
    /// <param name="q">The quality of the filter that it was held against.</param>
    public bool QualityTest(string partName, string filter, out int q)
    {
        q = 0;
        try
        {
            if (filter.Contains(','))
            {
                if (!filter.Split(',').Select(Numbers.ParseInt).Contains(quality)) return false;
                q = quality;
                return true;
            }
            var orBetter = filter.EndsWith('+');
            q = Numbers.ParseInt(filter.TrimEnd('+'));
            return orBetter ? PartQuality.sort[quality] >= PartQuality.sort[q] : quality == q;
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or IndexOutOfRangeException)
        {
            EngineLog.Error($"装备[{partName}]品质Char的quality配置有误:quality=[{filter}]");
            q = 0;
            return false;
        }
    }

    public void CalcType() => PartDefine.GetPartTypeInfo(name, out type, out sub);

    /// <summary>Computes all derived values anew.</summary>
    public void CalcMemoryData()
    {
        CalcType();
        isValid = type != PartType.Error;
        var table = ConfigPartGrowth._;
        var affixes = ActiveAffixes();
        var subFactor = table.BaseValuePartSubFactor[(int)sub];
        if (PartQuality.IsRandomQuality(quality))
        {
            genericScore = ScoreOfRolled(affixes);
            baseValue = Numbers.Truncate(genericScore * subFactor * table.BaseValueRandomQualityFactor);
        }
        else
        {
            var value = PartDefine.GetBaseValue(name);
            genericScore = value + affixes.Sum(affix => affix.isPreAffix ? affix.quality : affix.quality * 2);
            baseValue = Numbers.Truncate(subFactor * value * table.BaseValueSpecialQualityFactor);
        }
    }

    private List<InfoAffix> ActiveAffixes() => [.. affixIds.Select(InfoAffix.Get).OfType<InfoAffix>().Where(affix => affix.active)];

    // Affix names end in their tier: one character for a prefix, three for a suffix.
    private static string GroupOf(InfoAffix affix) => affix.name[..^Math.Min(affix.isPreAffix ? 1 : 3, affix.name.Length)];

    /// <summary>A rolled part scores by its best affixes; a suffix ranks above a prefix of the same quality.</summary>
    private int ScoreOfRolled(List<InfoAffix> affixes)
    {
        const int highItemLevel = 75;
        int Prefixes(int ofQuality) => affixes.Count(affix => affix.quality == ofQuality && affix.isPreAffix);
        int Suffixes(int ofQuality) => affixes.Count(affix => affix.quality == ofQuality && !affix.isPreAffix);
        var highSuffixes = affixes.Count(affix => affix is { quality: 4, isPreAffix: false, ilvl: >= highItemLevel });
        var best = highSuffixes + Prefixes(5);
        if (best > 1 || Suffixes(5) > 0) return 120;
        if (best == 1) return 110;
        if (Suffixes(4) > highSuffixes) return 100;
        if (Prefixes(4) > 0) return 90;
        if (Suffixes(3) > 0) return 80;
        if (Prefixes(3) > 0) return 70;
        if (Prefixes(2) + Suffixes(2) > 0) return 60;
        return quality < 1 ? 40 : 50;
    }
}
