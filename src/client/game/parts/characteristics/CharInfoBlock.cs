using static Game.CharType;

namespace Game;

/// <summary>Characteristics of one source, shown together under one title.</summary>
public class CharInfoBlock
{
    // The kinds of source.
    private const string affix = "Affix", partSet = "PartSet", starUpUnlock = "StarUpUnlock";
    private const string fix = "Fix", byQuality = "Quality", other = "Other";

    // The states of a line of a part set.
    internal const int tooFewParts = 0, notBorne = 1, inForce = 2;

    /// <summary>The kind of source; for affixes and sets with their id or name behind a point.</summary>
    public string key = "";

    public int quality;

    /// <summary>The quality of the part whose characteristics are shown.</summary>
    public int providerQuality;

    public readonly List<Characteristic> chars = [];

    /// <summary>For each line of a part set: too few parts of it are there, this part can't bear it, or it is in force.</summary>
    public readonly List<int> partSetCharState = [];

    /// <summary>For each line of a part set: how many parts it needs.</summary>
    public readonly List<int> partSetCharCount = [];

    public int partSetCountInstall;
    public int partSetCountTotal;
    public int partSetTotalStar;

    public int count => chars.Count;

    public Color color => key switch
    {
        _ when IsAffix() => Common.affixQualityColors[quality],
        fix or byQuality => Common.qualityColors[providerQuality],
        _ when key.StartsWith(partSet) || key.StartsWith(starUpUnlock) => Common.qualityColors[providerQuality],
        _ => quality < 2 ? Common.normalCharColor : Common.qualityColors[quality],
    };

    public bool IsAffix() => key.StartsWith(affix);
    public string GetAffixId() => IsAffix() ? AfterPoint(key) : "";

    /// <summary>Makes a block for each run of characteristics from the same source.</summary>
    public static List<CharInfoBlock> Create(List<CharInfoBlock>? list, List<Characteristic> charList, ICharProvider provider)
    {
        list ??= [];
        list.Clear();
        var lastKey = "";
        foreach (var c in charList)
        {
            if (KeyFor(c, provider) is not { } key) continue;
            var quality = key == other ? 0 : c.quality;
            if (key != lastKey) list.Add(new CharInfoBlock { key = key, quality = quality, providerQuality = provider.GetQuality() });
            list[^1].chars.Add(c);
            lastKey = key;
        }
        return list;
    }

    /// <summary>None for a bonus of the part's own set, which has a block of its own.</summary>
    private static string? KeyFor(Characteristic c, ICharProvider provider)
    {
        if (c.provider != provider)
            return c.remark.StartsWith(partSet) && provider is Part part && part.partSetName == AfterPoint(c.remark) ? null : other;
        if (c.remark == fix && !PartQuality.IsRandomQuality(provider.GetQuality())) return byQuality;
        return c.remark.StartsWith(starUpUnlock) ? starUpUnlock : c.remark;
    }

    public string GetTitleText() => QXUtils.TextColor(Title(), color);

    private string Title()
    {
        if (IsAffix()) return InfoAffix.Get(GetAffixId())?.GetNameText(false) ?? "";
        if (!key.StartsWith(partSet)) return KestLocalization.Get("CharRemark", key.StartsWith(starUpUnlock) ? starUpUnlock : key);
        var text = $"{PartSetChar.GetNameText(AfterPoint(key))} {partSetCountInstall}/{partSetCountTotal}";
        if (partSetCountInstall <= 1 || partSetTotalStar <= 0) return text;
        return $"{text} {KestLocalization.FormatType("CharRemark", "PartSetTotalStar", partSetTotalStar)}";
    }

    public string GetCharText(int index)
    {
        var c = chars[index];
        var text = KestLocalization.FormatCore("Char", $"{c.type}", CharTypeValueHelper.Format(c));
        if (key == other) text += $" [{KestLocalization.Get("CharScope", "From")}{c.provider.GetCharProviderName()}]";
        else if (c.scope != CharScope.Self && ScopeText(c) is { } scope) text += $" [{scope}]";
        if (key.StartsWith(partSet)) text += $"({KestLocalization.FormatType("CharRemark", "PartSetCount", partSetCharCount[index])})";
        if (key.StartsWith(starUpUnlock))
            text += $"({KestLocalization.FormatType("CharRemark", "StarUpUnlockStarCount", AfterPoint(c.remark))})";
        return QXUtils.TextColor(text, LineColor(index));
    }

    private Color LineColor(int index) => (key.StartsWith(partSet) ? partSetCharState[index] : inForce) switch
    {
        tooFewParts => Common.diableCharColor,
        notBorne => new Color(color.r * 0.75f, color.g * 0.75f, color.b * 0.75f),
        _ => color,
    };

    /// <summary>On which parts a characteristic of this type acts.</summary>
    private static string? ScopeText(Characteristic c) => c.type switch
    {
        >= HpAdd and <= UnitExtraMedicAdd => Scope("GlobalMainFrame"),
        > _WeaponStart and < _WeaponCommonEnd => Scope("GlobalWeapon"),
        >= _WeaponCommonEnd and < _WeaponEnd => Scope("SpecifiedWeapon"),
        > _ShieldStart and < _ShieldEnd => Scope("GlobalShieldGen"),
        > _ArmorStart and < _ArmorEnd => Scope("GlobalArmor"),
        SkillLevelAdd or SkillCooldownReducePercent or SkillAttrAddPercent => Scope("GlobalSkill"),
        > _SkillAttackStart and < _SkillAttackEnd => Scope("AttackSkill"),
        > _SkillTargetStart and < _SkillTargetEnd =>
            KestLocalization.GetNullIfNull(KestLocalization.Core, "Skill", c.target) ?? KestLocalization.Get("UnknownSkillName"),
        > _SkillStart and < _SkillEnd => Scope("SpecifiedSkill"),
        _ => null,
    };

    private static string Scope(string name) => KestLocalization.Get("CharScope", name);

    public string GetAllText(bool hasTitle)
    {
        var title = hasTitle ? $"<size=28>{GetTitleText()}</size>\n" : "";
        return (title + string.Join('\n', chars.Select((_, index) => GetCharText(index)))).Trim();
    }

    private static string AfterPoint(string text) => text.Split('.').ElementAtOrDefault(1) ?? "";
}
