using KestUI;

namespace Game;

/// <summary>Raises a part by as many levels as the player can pay, up to a number.</summary>
public class PartInfoOperButtonInfoLevel : PartOperation
{
    public readonly int maxLevelAdd;

    /// <param name="onClickPost">Runs after every click, also one that raised nothing.</param>
    public PartInfoOperButtonInfoLevel(int levelAdd, Action<KestButton>? onClickPost) : base(LevelUpName(levelAdd), QXAudio.UILevelUp)
    {
        maxLevelAdd = levelAdd;
        onClick += onClickPost;
        if (levelAdd > 1) question = Question;
    }

    protected override bool Check(PartInfoOperButton button, Part part)
    {
        button.ShowTips("");
        var data = part.dataPart!;
        if (data.level >= ConfigCommon._.PartMaxLevel) return Refuse(button, "MaxLevelLimit");
        if (part.level >= QXWorldData.playerBase.level) return Refuse(button, "BaseLevelLimit");
        var cost = PartTexts.Money(data.GetLevelUpMoneyCost(-1));
        if (button.name == LevelUpName(1)) button.ShowTips(cost.ToString());
        return cost.CheckBalance() || Refuse(button, "NoEnoughMoney");
    }

    protected override void Run(PartInfoOperButton button, Part part)
    {
        button.ClickRspMode_Time(requestPause);
        var data = part.dataPart!;
        var (levels, price) = StepOf(data);
        if (levels == 0 || !GameClient.ANRequestManager.isReady) return;
        if (DataAPI.Parts_LevelUp(data, levels, new AccountChange(AccountType.Money, price)) is null) return;
        part.SetLevel(data.level);
        Recalc(part);
    }

    private (int levels, int price) StepOf(DataPart part) =>
        AffordableLevels(part.level, ConfigCommon._.PartMaxLevel, maxLevelAdd, part.GetLevelUpMoneyCost);

    /// <summary>None where the tutorial keeps the button locked, which the click then says.</summary>
    private string? Question(KestButton button)
    {
        var part = ((PartInfoOperButton)button).panelPartInfo.part;
        if (part == null || GlobalTutorial.IsWindowDisable($"PartOperButton.{lockName}")) return null;
        return AskIfDear(part.dataPart!.level, StepOf(part.dataPart));
    }
}
