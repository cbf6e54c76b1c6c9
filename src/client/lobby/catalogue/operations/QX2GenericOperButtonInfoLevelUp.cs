/*
 * Raises the level of the panel's entry for money. OnCheck decides whether a level can be bought
 * at all; OnClick repeats that check, takes the number of levels and their price from StepOf,
 * sends the request, then applies the level and refreshes the panel.
 */
using KestUI;

namespace Game;

/// <summary>Raises a unit, turret or base skill by as many levels as the money pays for, up to a number.</summary>
public class QX2GenericOperButtonInfoLevelUp : OperButtonInfoLevelUp
{
    public QX2GenericOperButtonInfoLevelUp(int levelAdd, Action<KestButton>? onClickPost) : base(levelAdd, onClickPost)
    {
        // The question gets the current base level and the step that would be bought; a button for
        // a single level never asks.
        if (levelAdd > 1) question = button => AskIfDear(QX2GenericOperButton.SourceOf(button).levelBase, StepOf(button));
    }

    public override bool OnCheck(KestButton button)
    {
        var source = QX2GenericOperButton.SourceOf(button);
        var cost = AmountChange.Create(AmountClazz.Account, "Money", source.levelUpMoneyCost);
        var limit = LimitOf(source);
        // A single-level button shows the next price as its second line and clears it at a limit;
        // a multi-level button leaves that line alone.
        if (maxLevelAdd <= 1) ((QX2GenericOperButton)button).ShowTips(limit is null ? cost.ToString(KestAmount.Format.Abbreviated) : "");
        if (limit is not null) return Refuse(button, limit);
        // The price of one level is enough even for a multi-level button, since StepOf settles for
        // fewer levels when money is short.
        return QXWorldData.account.money >= cost.amount || Refuse(button, "NoEnoughMoney");
    }

    public override void OnClick(KestButton button)
    {
        if (!OnCheck(button)) return;
        var operButton = (QX2GenericOperButton)button;
        var source = operButton.panelInfo.source!;
        var (levels, money) = StepOf(button);
        if (levels < 1 || !GameClient.ANRequestManager.isReady) return;
        // A null result ends here, before the entry or the panel changes.
        if (DataAPI.GenericUnits_LevelUp(source.name, levels, new AccountChange(AccountType.Money, money)) is null) return;
        operButton.ClickRspMode_Time(requestPause);
        source.ApplyLevel();
        operButton.panelInfo.Refresh();
    }

    private (int levels, int price) StepOf(KestButton button)
    {
        var source = QX2GenericOperButton.SourceOf(button);
        return AffordableLevels(source.levelBase, ConfigCommon._.GenericUnitMaxLevel, maxLevelAdd, source.GetLevelUpMoneyCost);
    }

    /// <summary>The message that tells why no level can be added at any price; null when one can.</summary>
    private static string? LimitOf(QX2GenericSource source)
    {
        if (source.type == GenericType.Base) return null;
        // An entry that has reached the base's level is refused, for example level 10 with a base
        // of level 10; the base itself has already left above.
        if (source.levelBase >= QXWorldData.playerBase.level) return "BaseLevelLimit";
        return source.levelBase >= ConfigCommon._.GenericUnitMaxLevel ? "MaxLevelLimit" : null;
    }
}
