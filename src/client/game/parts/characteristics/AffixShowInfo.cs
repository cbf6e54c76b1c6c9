namespace Game;

/// <summary>One affix on its own, as the screens show it: with the values that it has on a plain part.</summary>
public class AffixShowInfo
{
    public readonly InfoAffix affix;
    public readonly VirtualPartProperty provider = new(1, 0);
    public readonly List<Characteristic> charList;

    /// <summary>The skill that it grants; none for one that grants characteristics.</summary>
    public readonly SkillInfo? skillInfo;

    private List<CharInfoBlock>? _charInfoBlocks;

    public AffixShowInfo(InfoAffix infoAffix)
    {
        affix = infoAffix;
        charList = affix.isSkill ? [] : [.. affix.GetChars(provider)];
        if (affix.isSkill)
            skillInfo = new SkillInfo(affix.skillName!, provider, affix.skillLevelAdd, 0, affix.quality, $"Affix.{affix.id}");
        else if (charList.Count == 0) KestLog.Error("AffixShowInfo: infoAffix.name give a none-char");
    }

    public Sprite? GetSkillIcon() => skillInfo?.GetIcon();

    public Sprite? GetCategoryIcon() =>
        KestResourceManager.instance!.LoadAsset<Sprite>("GUI/CommonIcon", $"AffixCategoryIcon/{affix.positionCategory}");

    public string GetAffixNameText() => affix.GetNameText(true);

    public string GetInfoText(bool hasAffixName)
    {
        if (skillInfo is not null) return skillInfo.ToNameText(hasAffixName ? 1 : 0, true, false, true, 2);
        _charInfoBlocks ??= CharInfoBlock.Create(null, charList, provider);
        return _charInfoBlocks.FirstOrDefault()?.GetAllText(hasAffixName) ?? "";
    }

    public string GetSkillDescText() =>
        skillInfo is not null && skillInfo.IsNameTextVaild() ? skillInfo.ToInfoText(false, out _, true, 1, true, true, true, 2) : "";
}
