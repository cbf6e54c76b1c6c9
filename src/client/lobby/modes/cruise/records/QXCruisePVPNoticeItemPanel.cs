namespace Game;

/// <summary>The row of one attack on the player's fleets, with the reward for beating it off.</summary>
public sealed class QXCruisePVPNoticeItemPanel : QXCruisePVPRecordItemPanel
{
    [Authored] public RewardGridListPanel panelRewardGridList = null!;
    [Authored] public SceneObject goRewardPanel = null!;

    public void Init(DataCruisePVPRecord record, IReward? reward)
    {
        Init(record);
        goRewardPanel.SetActive(record.isWin);
        panelRewardGridList.Clear();
        if (reward is not null) panelRewardGridList.Add(reward);
    }
}
