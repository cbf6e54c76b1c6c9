/*
 * Tests whether one more level is allowed and affordable, then buys as many levels as LevelsFor
 * finds, up to maxLevelAdd. OnClick repeats the check, and both it and the question work out the
 * number of levels afresh from the current balance. Further requests are paused only after DataAPI
 * has returned something other than null.
 */
using KestUI;

namespace Game;

/// <summary>Raises a pilot by as many levels as the player can pay for, up to a number.</summary>
public class QX2DriverOperButtonInfoLevelUp : OperButtonInfoLevelUp
{
    public QX2DriverOperButtonInfoLevelUp(int levelAdd, Action<KestButton>? onClickPost) : base(levelAdd, onClickPost)
    {
        if (levelAdd > 1) question = Question;
    }

    public override bool OnCheck(KestButton button)
    {
        var own = (QX2DriverOperButton)button;
        if (own.driver.level >= QXWorldData.playerBase.level) return Refuse(button, "BaseLevelLimit");
        if (own.driver.level >= ConfigCommon._.GenericUnitMaxLevel) return Refuse(button, "MaxLevelLimit");
        return own.costs.OfLevels(own.driver, 1).CheckBalance(out button.errorMsg);
    }

    public override void OnClick(KestButton button)
    {
        if (!OnCheck(button) || !GameClient.ANRequestManager.isReady) return;
        var own = (QX2DriverOperButton)button;
        var levels = LevelsFor(own);
        if (DataAPI.GenericUnits_DriverLevelUp(own.source.name, own.driver, levels, own.costs.OfLevels(own.driver, levels)) is not null)
            own.ClickRspMode_Time(requestPause);
    }

    /// <summary>
    /// Starts from the smaller of the step and the gap to the lower level cap, then steps down
    /// until the total price is covered. It stops at 1 without testing that price, so OnClick runs
    /// OnCheck first. With a pilot at 18, a cap of 25 and a step of 10, it starts from 7.
    /// </summary>
    private int LevelsFor(QX2DriverOperButton button)
    {
        var cap = Math.Min(ConfigCommon._.GenericUnitMaxLevel, QXWorldData.playerBase.level);
        var levels = Math.Min(maxLevelAdd, cap - button.driver.level);
        while (levels > 1 && !button.costs.OfLevels(button.driver, levels).CheckBalance()) levels--;
        return levels;
    }

    private string? Question(KestButton button)
    {
        var own = (QX2DriverOperButton)button;
        var levels = LevelsFor(own);
        var money = own.costs.OfLevels(own.driver, levels).amountChanges.Where(change => change is { clazz: AmountClazz.Account, name: "Money" });
        return AskIfDear(own.driver.level, (levels, money.Sum(change => change.amount)));
    }
}
