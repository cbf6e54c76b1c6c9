namespace Game;

/// <summary>One part that a player owns.</summary>
public class DataPart : DataStock
{
    public const string dirPartWarehouse = "PartWarehouse";
    public const string filePostFix = "p";
    public const int UserFlag_HalfLock = 2;

    /// <summary>By how many qualities a recast can raise a part.</summary>
    public const int recastRaise = 2;

    private const int simpleFields = 8;

    /// <summary>The least generic score of each grade; what has less is a "D".</summary>
    private static readonly (int least, string letter)[] grades = [(120, "S+"), (110, "S"), (100, "S-"), (90, "A"), (80, "B"), (60, "C")];

    public int quality;
    public int ilvl;
    public int level;
    public int star;
    public int potential;
    public List<string> affixIds = [];

    /// <summary>The custom unit that it is built into; 0 for none.</summary>
    public int installOn;

    public PartType type = PartType.Error;
    public PartSub sub;
    public int baseValue;
    public int genericScore;

    public DataPart() { }

    public DataPart(Json record) : this(record.Int("id"), record, InfoAffix.SplitIds(record.Text(PartField.affixes))) { }

    /// <summary>Reads the form of rewards, which has no id and a field for each affix, "a1" to "a8".</summary>
    public DataPart(int id, Json record) : this(id, record, NumberedAffixes(record)) { }

    /// <summary>Reads "id|name|quality|item level|level|stars|potential|affixes|state|marks"; the marks may be missing.</summary>
    public DataPart(string simpleString) : this(Number(simpleString.Split('|')[0]), simpleString[(simpleString.IndexOf('|') + 1)..]) { }

    /// <summary>Reads the short form that lacks the id.</summary>
    public DataPart(int id, string simpleString)
    {
        var fields = simpleString.Split('|');
        if (fields.Length < simpleFields) throw new FormatException($"\"{simpleString}\" is no part");
        this.id = id;
        name = fields[0];
        quality = Number(fields[1]);
        ilvl = Number(fields[2]);
        level = Number(fields[3]);
        star = Number(fields[4]);
        potential = Number(fields[5]);
        affixIds = InfoAffix.SplitIds(fields[6]);
        state = fields[7];
        userFlag = fields.ElementAtOrDefault(simpleFields) ?? "";
        CalcMemoryData();
    }

    /// <summary>Makes a part like another one, without its state and marks.</summary>
    public DataPart(int id, DataPart other) => Copy(id, other);

    protected DataPart(int id, Json record, List<string> affixIds)
    {
        this.id = id;
        name = record.Text(PartField.name);
        quality = record.Int(PartField.quality);
        ilvl = record.Int(PartField.itemLevel);
        level = record.Int(PartField.level);
        star = record.Int(PartField.stars);
        potential = record.Int(PartField.potential);
        this.affixIds = affixIds;
        state = KestJSONObjectReader.ReadStr(record, PartField.state);
        userFlag = KestJSONObjectReader.ReadStr(record, PartField.marks);
        CalcMemoryData();
    }

    public bool isInstalled => installOn > 0;

    /// <summary>The ids of the affixes without anything between them.</summary>
    public string affixStr => string.Concat(affixIds);

    /// <summary>A part like this one that is in no list.</summary>
    public DataPart Clone() => new(0, this);

    public override Json ToJsonObject() => new()
    {
        { "id", id }, { PartField.name, name }, { PartField.quality, quality }, { PartField.itemLevel, ilvl }, { PartField.level, level },
        { PartField.stars, star }, { PartField.potential, potential }, { PartField.affixes, affixStr },
        { PartField.state, state }, { PartField.marks, userFlag }, { "baseValue", baseValue }, { "type", $"{type}" },
    };

    public string ToSimpleString(bool containId) =>
        (containId ? $"{id}|" : "") + $"{name}|{quality}|{ilvl}|{level}|{star}|{potential}|{affixStr}|{state}|{userFlag}";

    /// <summary>Whether the server's record says the same, apart from the marks; if not, the message shows both.</summary>
    public bool CheckData(Json record, out string message)
    {
        var isSame = name == record.Text(PartField.name) && quality == record.Int(PartField.quality)
            && ilvl == record.Int(PartField.itemLevel) && level == record.Int(PartField.level) && star == record.Int(PartField.stars)
            && potential == record.Int(PartField.potential) && affixStr == record.Text(PartField.affixes)
            && state == record.Text(PartField.state);
        message = isSame ? "" : $"[check]: {record}\n[local]: {ToJsonObject()}";
        return isSame;
    }

    /// <summary>Gives it other affixes, and if it is raised a higher quality.</summary>
    public void AS_Recast(Json record, IEnumerable<InfoAffix> affixes, bool isUp)
    {
        record.Add("id", id);
        record.Add("n", name);
        record.Add("q", quality);
        record.Add("s", star);
        record.Add("l", level);
        record.Add("a", 1);
        record.Add("oldAffix", affixStr);
        affixIds = [.. affixes.Select(affix => affix.id)];
        record.Add("affix", affixStr);
        if (isUp) quality += recastRaise;
        CalcMemoryData();
    }

    protected void Copy(int id, DataPart other)
    {
        this.id = id;
        name = other.name;
        quality = other.quality;
        ilvl = other.ilvl;
        level = other.level;
        star = other.star;
        potential = other.potential;
        affixIds = [.. other.affixIds];
        state = "";
        installOn = 0;
        CalcMemoryData();
    }

    private static List<string> NumberedAffixes(Json record) =>
        [.. Enumerable.Range(1, InfoPartData.AFFIX_MAX_COUNT).Select(number => record[$"a{number}"]?.text).OfType<string>()];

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

    public bool isLock => lockGroup != 0;

    /// <summary>From 1 to 9; 0 while it isn't locked.</summary>
    public int lockGroup => _CheckUserFlag(UserFlag_Lock) - unset;

    /// <summary>What parts are sorted by: the first group has the highest number.</summary>
    public int lockGroupOrder => isLock ? (10 - lockGroup) * 10 + 2 : 0;

    /// <summary>A main frame is never marked as new.</summary>
    public override string CalcUserFlag_New_Set() => CalcUserFlag(UserFlag_New, type == PartType.MainFrame ? unset : set);

    /// <summary>A locked part is neither new nor half locked.</summary>
    public string CalcUserFlag_Lock_Set(int group)
    {
        var cleared = CalcUserFlag(CalcUserFlag_New_Unset(), UserFlag_HalfLock, unset);
        return CalcUserFlag(cleared, UserFlag_Lock, Numbers.Text(group)[0]);
    }

    public string CalcUserFlag_HalfLock_Set(int group) =>
        CalcUserFlag(CalcUserFlag_Lock_Unset(), UserFlag_HalfLock, Numbers.Text(group)[0]);

    public KestRequest? DTRL_UnsetUserFlag_New() => DataAPI.Parts_UserFlagSet(this, CalcUserFlag_New_Unset());
    public KestRequest? DTRL_UnsetUserFlag_Lock() => DataAPI.Parts_UserFlagSet(this, CalcUserFlag_Lock_Unset());
    public KestRequest? DTRL_SetUserFlag_Lock(int group) => DataAPI.Parts_UserFlagSet(this, CalcUserFlag_Lock_Set(group));

    public string nameText => isValid ? KestLocalization.GetCore($"{type}", name) : KestLocalization.Get("UnknownPartName");
    public string descText => isValid ? OwnText("Desc") : KestLocalization.Get("UnknownPartDesc");
    public string descRemarkRichText =>
        OwnText("DescRemark") is { Length: > 0 } remark ? $"<color=#CFB53BFF><i>\"{remark}\"</i></color>" : "";
    public string subMarkText => isValid ? OwnText("SubMark") : KestLocalization.Get("UnknownPartDesc");
    public string partSubAdvanceText => KestLocalization.Get("PartSubAdvance", subKey);
    public string partSubAdvanceShortText => KestLocalization.Get("PartSubAdvanceShort", subKey);
    public string partCategoryMainText => KestLocalization.Get("PartCategoryMain", PartDefine.GetCategoryMain(name));

    public string partCategoryFlagText
    {
        get
        {
            if (type == PartType.MainFrame) return OwnText("SubMark");
            var flags = PartDefine.GetCategoryFlag(name);
            if (flags is [] or ["", ..]) return "";
            var texts = flags.Select(flag => KestLocalization.GetEmptyIfNull(KestLocalization.Common, "PartCategoryFlag", flag));
            return string.Join(' ', texts.Where(text => text != "")).Trim();
        }
    }

    private string subKey => PartDefine.GetSub2(name) is { Length: > 0 } second ? $"{sub}.{second}" : $"{sub}";

    /// <summary>What its score comes from, for developers.</summary>
    public string DebugScore()
    {
        CalcType();
        isValid = type != PartType.Error;
        var value = PartDefine.GetBaseValue(name);
        if (!PartQuality.IsRandomQuality(quality)) return $"Fix:{value}";
        var text = $"Base:{value * 0.25f - 10 + potential * 2:0}\n";
        if (ActiveAffixes() is not { Count: > 0 } affixes) return text;
        var average = affixes.Average(affix => affix.ilvl + (affix.isPreAffix ? 0 : 20));
        return $"{text}Affix AVG:{average:0}\nGSBase:{affixes.Count} * {15 / Math.Max(ConfigPartQuality.maxAffixCount[(int)sub], 1)}\n";
    }

    private string OwnText(string kind) => KestLocalization.GetEmptyIfNull(KestLocalization.Core, $"{type}{kind}", name);

    private static ConfigPartPrice prices => ConfigPartPrice._;
    private bool isMainFrame => type == PartType.MainFrame;

    public KestRequest? DTRL_StarUp(ConsumeList consumes) => DataAPI.Parts_StarUp(this, consumes);

    /// <summary>Which of the table's costs of a star apply to this part: all do.</summary>
    public bool StarUpConsumeFilter(InfoConsume consume) => true;

    public RewardList GetResolveReward() =>
        RewardFactory.CreateByBaseList((isMainFrame ? prices.ResolveMainFrame : prices.Resolve)[quality].rewards, star, 0, this);

    /// <param name="rewards">What it has brought; nothing when it was refused.</param>
    public KestRequest? DTRL_Resolve(out RewardList rewards)
    {
        rewards = GetResolveReward();
        var request = DataAPI.Parts_Resolve(this, rewards);
        if (request is null or { isError: true }) rewards = [];
        return request;
    }

    /// <summary>Takes a part with stars apart and, for bills, gets back the material of its stars.</summary>
    public KestRequest? DTRL_ResolveStarUp()
    {
        var price = new AccountChange(AccountType.Bill, resolveBillCost);
        return PartQuality.IsRandomQuality(quality)
            ? DataAPI.Parts_ResolveStarUpRQ(this, price, StarMaterial(withOwn: true))
            : DataAPI.Parts_ResolveStarUpSQ(this, price, StarMaterial(withOwn: false));
    }

    public void GetResolveStarUp_RandomQuality(out int billCost, out RewardPlayerItem? reward)
    {
        var fits = PartQuality.IsRandomQuality(quality)
            || Refused.Because("DataPart: a special quality part use GetResolveStarUp_RandomQuality");
        (billCost, reward) = fits ? (resolveBillCost, StarMaterial(withOwn: true)) : default;
    }

    public void GetResolveStarUp_SpecialQuality(out int billCost, out RewardPlayerItem? reward)
    {
        var fits = !PartQuality.IsRandomQuality(quality)
            || Refused.Because("DataPart: a random quality part use GetResolveStarUp_SpecialQuality");
        (billCost, reward) = fits ? (resolveBillCost, StarMaterial(withOwn: false)) : default;
    }

    private int resolveBillCost => star * prices.ResolvePrice_BillCostPerStar[quality];

    /// <param name="withOwn">Adds what the part itself and the parts that went into its stars bring.</param>
    private RewardPlayerItem? StarMaterial(bool withOwn)
    {
        if (star < 1 || (isMainFrame ? prices.StarUpMainFrame : prices.StarUp)[quality].consumes is not [var material, ..]) return null;
        var amount = Enumerable.Range(0, star).Sum(step => ConsumeFactory.Create(material, step, 0, null, null)?.amount ?? 0);
        if (withOwn && prices.Resolve[quality].rewards is [var own, ..])
            amount += (RewardFactory.Create(own, 0, 0, this)?.amount ?? 0) * (star + 1);
        return new RewardPlayerItem(material.name, amount, -1);
    }
}
