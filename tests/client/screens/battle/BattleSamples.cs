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
    private static void Arsenal()
    {
        MissionBattle.BeginQuiet();
        string[] kinds = ["Flash", "Ion", "Ranger", "Flamer", "BattleShip", "Frigate", "Carry", "Medic", "Sapper"];
        foreach (var (i, kind) in kinds.Index())
        {
            LaneBattle.Send(0, "Human_" + kind, i % 3, -350 - i / 3 * 220);
            LaneBattle.Send(1, "Alien_" + kind, (i + 1) % 3, 350 + i / 3 * 220);
        }
        LaneBattle.Send(1, "Alien_Boss1a", 0, 1900);
        var merchant = (QXUnitAI_Merchant)MissionBattle.main.CreateUnitOther(0, "Human_Merchant", 1, 0, typeof(QXUnitAI_Merchant))!;
        merchant.SetMerchant(new Vector3(-900, -1200), new Vector3(2300, -1200), () => { }, () => { });
        MissionBattle.Run(5);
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
