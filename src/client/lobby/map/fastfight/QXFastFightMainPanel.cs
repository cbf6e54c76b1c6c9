/*
 * Rolls the rewards on the client, sends them with the costs in one request, and lets the base
 * window reveal them row by row once the server agrees. Init has to fill recordRewardShow before
 * Await, because the reveal takes its rows from that list.
 */
namespace Game;

/// <summary>Settles fast fights of a mission or against pirates.</summary>
public sealed class QXFastFightMainPanel : FastFightWindow
{
    private const int stars = 3;
    private const int pirateFaction = 3;

    /// <summary>The costs are those of all the fights, and the player has to be able to pay them.</summary>
    public static QXFastFightMainPanel ShowSubWindow(BattleEnterInfo data, int fightCount, int fastFightTokenCost, int fuelCost) =>
        OpenOverPage<QXFastFightMainPanel>("MessageBoxFastFight").Init(data, fightCount, fastFightTokenCost, fuelCost);

    public QXFastFightMainPanel Init(BattleEnterInfo data, int fightCount, int fastFightTokenCost, int fuelCost)
    {
        var mode = data.mode;
        var diffcult = data.diffcult;
        var mission = data.id;
        // Comes before Await, which may give up at once and must then find the input block in
        // place to lift it.
        BeginWaiting(QXUtils.GetGameModeText(mode, diffcult, mission));
        List<IReward> rewards = [];
        QXFastFight.GenRecordReward(data, fightCount, recordRewardShow, rewards, out var luck);
        var tokens = new PlayerItemChange(PlayerItemName.FastFightToken, fastFightTokenCost);
        var label = QXUtils.GetMissionStr(mode, diffcult, mission);
        // onGranted runs on success even if the window has gone by then; onShown runs only after
        // the last row has been revealed.
        Await(
            DataAPI.Mission_FastFight(mode, mission, diffcult, label, fightCount, rewards, tokens, fuelCost, luck),
            onGranted: () => KestLuaClient.Call("QuestSystem.OnFastGameWin", mode, diffcult, mission, stars, fightCount, rewards.ToArray()),
            onShown: () => KestLuaClient.Call("ActivitySystem.GetBattleRewardList", mode, diffcult, mission, stars, fightCount));

        if (mode == QXGameMode.Pirate) QXMissionDefine.missionList.CreateRandom(pirateFaction, QXWorldData.playerBase.level);
        RollIncident(mode, fightCount);
        return this;
    }
}
