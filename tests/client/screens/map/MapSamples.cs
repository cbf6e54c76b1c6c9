/*
 * Brings the campaign to a chosen point, opens a window over it, and lets time run until the
 * picture is there. Progress goes in as a string of digits, longer for a later point of the story.
 * Most samples start from Campaign.Open and then tap or click their way to a box; PirateBox opens
 * through Lobby instead. The two loot samples need no map: they start a quiet battle, and
 * WonWithLoot carries on from where Loot stops.
 */
namespace ClientTests;

/// <summary>The galaxy, the chapters, and the windows over them.</summary>
internal static class MapSamples
{
    /// <summary>
    /// Sixty digits, put before a shorter string to reach beyond the first chapter: with the 14
    /// digits of EndOfTheStory the progress is 74 long.
    /// </summary>
    private static readonly string wholeChapter = new('3', 60);

    [Sample]
    private static void Galaxy() => Campaign.Open("World", "");

    [Sample]
    private static void GalaxyLater()
    {
        Campaign.Open("World", wholeChapter + "321");
        Finger.Run(1);
    }

    [Sample]
    private static void FirstMission() => Campaign.Open("Chapter1", "");

    [Sample]
    private static void Chapter() => Campaign.Open("Chapter1", "33233133323332");

    [Sample]
    private static void EndOfTheStory() => Campaign.Open("Chapter2", wholeChapter + "33233133323332");

    [Sample]
    private static void HardMode()
    {
        Campaign.Open("Chapter1", wholeChapter);
        Finger.Click("Difficulty");
        Finger.Run(1.1f);
    }

    [Sample]
    private static void MissionBox()
    {
        Campaign.Open("Chapter1", "33233133323332");
        Campaign.Tap("Things/14");
        Finger.Run(4);
    }

    [Sample]
    private static void PiratesBesideTheRoute()
    {
        // 73 digits are the sixty of wholeChapter and 13 more, so this stands one digit short of
        // EndOfTheStory.
        Campaign.Open("Chapter2", new string('3', 73));
        Finger.Find("Things/Pirate").GetInChildren<QXMissionIcon>()!.ShowBattleInfo();
        Finger.Run(1);
    }

    [Sample]
    private static void PirateBox()
    {
        Lobby.Open("World", data: "BattlePirateInfo", prepare: Campaign.After("333"));
        Finger.Click("Choice/1");
        Finger.Run(4);
    }

    [Sample]
    private static void DrillBox()
    {
        Campaign.Open("World", "3");
        QXMsgBoxBattleTutorialInfo.ShowSubWindow(new BattleEnterInfo { mode = QXGameMode.Movie });
        Finger.Run(1);
    }

    [Sample]
    private static void FastFights()
    {
        Campaign.Open("Chapter1", "3333");
        Campaign.Tap("Things/4");
        Finger.Click("Buttons/FastFight");
        Finger.Run(4);
    }

    [Sample]
    private static void Settlements()
    {
        Campaign.Open("Chapter1", new string('2', 20));
        // The stamp is moved three hours back before Check runs, so that Check finds this much
        // time to account for when the window opens.
        QXWorldData.settlement!.lastMoneyAdd = KestNetworkTime.time.AddHours(-3);
        QXWorldData.settlement.Check();
        Finger.Click("MapUI/Settlements");
        Lobby.Settle();
    }

    [Sample]
    private static void Loot()
    {
        MissionBattle.BeginQuiet();
        // The drops lie side by side 400 apart, from x = -600 for the first to x = 600 for a
        // fourth; the money is dropped apart from them at y = 500.
        foreach (var (i, kind) in ConfigBattleQXDrop._.BossDropRandom!.CategoryList.Index())
            QXBattle.CreateDrop(new Vector3(400 * i - 600, 0), kind.category, 0, isHQ: true);
        QXBattle.CreateDrop(new Vector3(0, 500), ConfigRewardRandom.money, 0, isHQ: false);
        MissionBattle.Run(1.8f);
    }

    [Sample]
    private static void WonWithLoot()
    {
        Loot();
        MissionBattle.Run(3);
        MissionBattle.main.safeBox.GameWinAtOnce();
        Finger.Find("Window/Stars");
        Finger.Run(1.5f);
    }
}
