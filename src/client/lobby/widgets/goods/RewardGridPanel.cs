/*
 * Fills a cell from a reward and answers a tap with a pop-up suited to its kind. Show stores the
 * reward and calls Refresh, which writes looks, marks and amount and then asks
 * QualityEffectManager for the glow; RefreshState repeats the amount and the descriptions alone.
 * Without a reward, refreshes and taps do nothing.
 */
namespace Game;

/// <summary>The cell of one reward; a tap tells more about it.</summary>
public class RewardGridPanel : GoodsGridPanel
{
    [Authored] public PartViewAffixBestImage? imageAffixBest;
    [Authored] public PartViewCategoryImage? imageCategory;
    [Authored] public Text? textDescShort;
    [Authored] public Text? textDesc;
    [Authored] public Text? textUserOther;

    /// <summary>What the pop-up offers for a part that the player owns by now.</summary>
    public OperButtonInfo[] partOperButtonInfos = [new PartInfoOperButtonInfoLock(null)];

    public IReward? reward { get; set; }

    public virtual void Show(IReward reward)
    {
        this.reward = reward;
        Refresh();
    }

    public override void Refresh()
    {
        if (reward is null) return;
        // Rewards other than parts count as 0 stars, which leaves the star text empty.
        var star = (reward as RewardPart)?.star ?? 0;
        ShowLooks(reward, reward.qualityIconColor, star);
        ShowMarks(reward as RewardPart);
        ShowAmount(reward);
        WriteInQuality(textUserOther, reward.userOtherInfo, reward);
        QualityEffectManager.Get(effectRect, reward.quality, star);
    }

    public override void RefreshState()
    {
        if (reward is not null) ShowAmount(reward);
    }

    /// <summary>A part with affixes shows its best one, any other its category; the part is rolled for that.</summary>
    private void ShowMarks(RewardPart? part)
    {
        // For a part, one of the two marks gets its data and the other null; for any other reward
        // both get null.
        var hasAffixes = part is not null && PartLooks.CarriesAffixes(part.quality);
        imageAffixBest.Living()?.Show(hasAffixes ? part!.CreateData().dataPart : null);
        imageCategory.Living()?.Show(hasAffixes ? null : part?.CreateData().dataPart);
    }

    private void ShowAmount(IReward shown)
    {
        if (textAmount != null) textAmount.text = shown.showDouble ? shown.amountStrForDouble : shown.amountStr;
        WriteInQuality(textDescShort, shown.showDouble ? shown.shortDescForDouble : shown.shortDesc, shown);
        WriteInQuality(textDesc, shown.desc, shown);
    }

    public override void OnClickShowButton()
    {
        if (reward is null) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        // An invalid part, or one without data, falls through to the plain text at the end. The
        // buttons come only with a part whose isInList is set.
        if (reward is RewardPart { isValid: true } part && part.CreateData().dataPart is { } data)
            ShowPart(data, rect, data.isInList ? partOperButtonInfos : [], PartInfoShowFlag.None);
        else if (reward is RewardCustomUnit ship && ship.CreateMainFrameData() is { } hull)
            ShowPart(hull, rect, [], PartInfoShowFlag.MainframeInfo);
        else Explain(reward, withBalance: RewardClazzHelper.IsAmountType(reward.clazz) && reward.clazz != RewardClazz.PlayerBaseExp);
    }

    /// <summary>
    /// Shared with RewardInfoShowHolder, which opens the same pop-up without buttons.
    /// </summary>
    internal static void ShowPart(DataPart part, UIRect beside, OperButtonInfo[] buttons, PartInfoShowFlag flag) =>
        PartInfoPopupWindow.Show(part, beside, 1.1f).Show(part, null, buttons, flag, "");
}
