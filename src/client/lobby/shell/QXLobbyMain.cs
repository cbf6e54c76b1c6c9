namespace Game;

/// <summary>The lobby, from which battles begin.</summary>
public static class QXLobbyMain
{
    public const string battleScene = "QXBattle";

    public static void EnterBattle(BattleEnterInfo enterInfo)
    {
        QXSetting.gameMode = enterInfo.mode;
        QXSetting.missionId = enterInfo.id;
        QXSetting.diffcult = enterInfo.diffcult;

        // There is no map yet on which the player would have selected it.
        if (enterInfo.mode == QXGameMode.Mission) QXSetting.missionSelect = enterInfo.id;
        ScreenLoading.LoadBattle(battleScene);
    }
}
