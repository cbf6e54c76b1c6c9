namespace ClientTests;

/// <summary>The screen of a lane battle and the dialogs around it.</summary>
internal static class BattleSamples
{
    [Sample]
    private static void Brief()
    {
        MissionBattle.Begin(1, auto: false);
        Stage.Dialog("MessageBoxQXQuest");
    }

    [Sample]
    private static void Fight()
    {
        MissionBattle.Begin(1);
        MissionBattle.Run(20);
    }

    [Sample]
    private static void Paused()
    {
        MissionBattle.Begin(1, auto: false);
        Finger.Click("ButtonQuit");
    }

    [Sample]
    private static void Won()
    {
        MissionBattle.BeginQuiet();
        MissionBattle.main.safeBox.GameWinAtOnce();
        Finger.Find("Window/Stars");
    }

    [Sample]
    private static void Lost()
    {
        MissionBattle.BeginQuiet();
        MissionBattle.main.GameLose();
        Finger.Find("Advice");
    }

    [Sample]
    private static void Story()
    {
        TestGame.Start();
        QXDialog.Use(KestResourceLoad.LoadXmlData<QXDialog>($"Data/Lang/{KestLocalization.langFileName}/Dialog"));
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        Finger.Find("MessageBoxQXDialog");
        Finger.Run(5);
    }
}
