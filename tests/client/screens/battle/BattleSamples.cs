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

    /// <summary>A second ship of the player's own design waits for the end of the first.</summary>
    [Sample]
    private static void Fight()
    {
        MissionBattle.Begin(1);
        var own = MissionBattle.main.player0Building;
        own.SetCustomUnit([own.customUnitList[0]]);
        MissionBattle.Run(20);
    }

    /// <summary>The goal changes each second, so it stays; a magnetic storm lasts as long as the battle.</summary>
    [Sample]
    private static void GoalAndHazard()
    {
        MissionBattle.Begin(23);
        MissionBattle.Run(30);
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

    /// <summary>The picture is taken while the rift is open.</summary>
    [Sample]
    private static void BossArrives() =>
        MissionBattle.BeginQuiet(mission => mission.eventList = "MEBoss,Alien_Boss1,1,0,1,30,0.6,1,yes,no");

    /// <summary>No battle has walkers. One goes around ships that stand; a placer's column of them gathers in the middle.</summary>
    [Sample]
    private static void Walkers()
    {
        MissionBattle.BeginQuiet();
        for (var lane = 0; lane < 3; lane++) LaneBattle.Send(0, "Human_Tank", lane, 800 + lane % 2 * 60, QXUnitAI.Stop);
        var walker = Looks.Make<RVO2DPathAI>("""
            Walker | RVO2DController radius=3 maxSpeed=500 | RVO2DPathAI
            | SpriteRenderer sprite=Model/Effect/Sprite/Core size=40,40 sortingLayer=Effect
            | TrailRenderer time=9 startWidth=8 endWidth=8 startColor=#9DFFC0 endColor=#9DFFC040 sortingLayer=Effect pointDistance=16
            """);
        walker.sceneObject.position = new Vector3(-1150, 820);
        walker.SetTarget(new Vector3(1150, 820));
        var placer = new SceneObject("Placer").Add<RVO2DAgentPlacer>();
        (placer.prefab, placer.agents) = (walker.sceneObject, 8);
        MissionBattle.Run(4);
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
    private static void WonTheStory()
    {
        MissionBattle.Begin(QXMissionDefine.misssionCount, auto: false);
        MissionBattle.main.safeBox.GameWinAtOnce();
        Finger.Find("Window/Stars");
        Finger.Run(1);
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
