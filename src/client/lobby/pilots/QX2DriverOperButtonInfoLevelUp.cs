using KestUI;

namespace Game;

/// <summary>Raises a pilot by as many levels as the player can pay for, up to a number.</summary>
public class QX2DriverOperButtonInfoLevelUp(int levelAdd, Action<KestButton>? onClickPost) : OperButtonInfoLevelUp(levelAdd, onClickPost)
{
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
        var cap = Math.Min(ConfigCommon._.GenericUnitMaxLevel, QXWorldData.playerBase.level);
        var levels = Math.Min(maxLevelAdd, cap - own.driver.level);
        while (levels > 1 && !own.costs.OfLevels(own.driver, levels).CheckBalance()) levels--;
        if (DataAPI.GenericUnits_DriverLevelUp(own.source.name, own.driver, levels, own.costs.OfLevels(own.driver, levels)) is not null)
            own.ClickRspMode_Time(requestPause);
    }
}
