namespace Game;

/// <summary>The lobby, from which battles begin.</summary>
public static class QXLobbyMain
{
    public const string battleScene = "QXBattle";

    public static void EnterBattle(BattleEnterInfo enterInfo)
    {
        (QXSetting.gameMode, QXSetting.missionId, QXSetting.diffcult) = (enterInfo.mode, enterInfo.id, enterInfo.diffcult);
        ScreenLoading.LoadBattle(battleScene);
    }
}
