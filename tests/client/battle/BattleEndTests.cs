/*
 * Checks how a battle ends: by a win with its quests and stars, by a defeat, or by leaving with a
 * report to the settlement script. MissionBattle.BeginQuiet starts a battle, the tests then set
 * hit points, timers and statistics by hand, and Finger.Run lets time pass until the ending has
 * got as far as it should. The last test needs no running battle and only reads the static state
 * of QXBattle.
 */
namespace ClientTests;

/// <summary>What a battle hands over when it is won or left.</summary>
public class BattleEndTests
{
    private static QX2BattleMain main => MissionBattle.main;

    [Theory]
    [InlineData("QXBattle")]
    [InlineData("QXBattleCruise")]
    public void ABattleThatIsOpenedBeforeTheLoginLeadsToTheFirstScreen(string scene)
    {
        FirstScene.Start();
        FirstScene.Await("FirstLoadingUserSignPanel/Guest");
        Scenes.Load(scene);
        // The scene must be seen to exist first, because its instance is also null before it has
        // loaded.
        FirstScene.Until(() => QXBattleSceneMain.instance != null);
        FirstScene.Until(() => QXBattleSceneMain.instance == null && Finger.Sees("FirstLoadingUserSignPanel/Guest"));
    }

    /// <summary>
    /// The state set below lies on the border of each pair. One of three own turrets dies, so 2
    /// live but not 3; 300.9 seconds still count as 300; and 4 lost ships are fewer than 5 but not
    /// fewer than 4.
    /// </summary>
    [Theory]
    [InlineData(MissionQuestType.TurretLive, 2, 3)]
    [InlineData(MissionQuestType.TurretNoDamaged, 1, 2)]
    [InlineData(MissionQuestType.WinInTime, 300, 299)]
    [InlineData(MissionQuestType.EnemyTurretKill, 1, 2)]
    [InlineData(MissionQuestType.PlayerShipDead, 5, 4)]
    [InlineData(MissionQuestType.EnemyBossKillLeast, 2, 3)]
    [InlineData(MissionQuestType.TowerLive, 7, 8)]
    public void EachQuestThatIsMetGivesAStar(MissionQuestType type, int met, int missed)
    {
        MissionBattle.BeginQuiet(mission =>
        {
            mission.quest.quest2 = type;
            mission.quest.questParam2 = met;
            mission.quest.quest3 = type;
            mission.quest.questParam3 = missed;
        });
        // The first judge throws, and the second must be asked all the same. It accepts 7 and not
        // 8.
        main.missionEvents.AddRange([new Judge(_ => throw new InvalidOperationException()), new Judge(param => param == 7)]);
        QXBattle.GetBaseTurret(0, 0)!.Die();
        QXBattle.GetBaseTurret(1, 2)!.Die();
        (QXBattle.GetBaseTurret(0, 1)!.curHp, QXBattle.gameTimer) = (1, 300.9f);
        (QXBattle.statistics!.player0Dead, QXBattle.statistics.enemy1BossDead) = (4, 2);
        main.safeBox.GameWinAtOnce();
        // After 1.8 seconds the result is settled but its window still hidden; it appears within
        // the next 0.4.
        Finger.Run(1.8f);
        Assert.Equal([true, true, false], QX2BattleMain.resultQuest);
        Assert.Equal((2, false), (QX2BattleMain.resultStar, main.uiWin.activeSelf));
        Finger.Run(0.4f);
        Assert.True(main.uiWin.activeSelf);
        if (type == MissionQuestType.TowerLive) TestLog.Expect("Judge.QuestCompleteTest");
    }

    [Theory]
    [InlineData(false, "0 1 0.5 0.25")]
    [InlineData(true, "0 1 0.5 0")]
    public void LeavingReportsWhatIsLeftEvenIfTheScriptFails(bool isTurretGone, string report)
    {
        MissionBattle.BeginQuiet();
        // Replaces the settlement function by one that throws its arguments as the error text, so
        // the log shows the report and leaving has to cope with a failing script.
        MissionBattle.RunScript("QXBattleSettlement = {MissionQuit = function(...) error('<' .. table.concat({...}, ' ') .. '>') end}");
        // Kept because main is looked up anew at each use, and the battle will be gone at the end.
        var left = main;
        var hull = main.baseHulls[0];
        var turret = QXBattle.GetBaseTurret(0, 2)!;
        hull.hp = 100;
        hull.curHp = 50;
        turret.hp = 100;
        turret.curHp = 25;
        if (isTurretGone) turret.Die();
        main.Quit();
        // A second call must not report again, which Assert.Single checks below. The report ends
        // with 50 of 100 for the hull and 25 of 100 for the turret, or 0 once that is dead.
        main.Quit();
        Finger.Run(1);
        Assert.Contains($"<{report}>", Assert.Single(TestLog.TakeErrors()));
        Assert.True(left == null);
    }

    [Fact]
    public void TheScreenIsBlackBeforeTheFieldIsCleared()
    {
        MissionBattle.BeginQuiet();
        var mask = FullScreenBlockController.instance!.blackMask;
        main.Quit();
        // Stops at the moment the field is cleared, when the mask has to be fully opaque already.
        Finger.WaitUntil(() => QXBattle.player0 is null);
        Assert.Equal((true, 1), (mask.viewDelayShow!.activeInHierarchy, mask.viewDelayShow.Get<CanvasGroup>()!.alpha));
    }

    [Fact]
    public void AShipThatIsStillAppearingStandsStillToo()
    {
        MissionBattle.BeginQuiet();
        var ship = main.CreateUnit(0, new DataGenericUnit("Human_Fighter", 1, 0), 1, 0, true, 0, false)!;
        var prefab = main.CreatePrefabUnitSpecialPosition(0, new DataGenericUnit("Human_Mini", 1, 0), 1, 0, -1200, 0)!;
        main.GameLose();
        Finger.Run(1.9f);
        // Both ships have kept their starting places for 1.9 seconds after the defeat.
        Assert.Equal((true, -1700), (ship.isValid, ship.position.y));
        Assert.Equal((true, -1200), (prefab.isValid, prefab.position.y));
        // Once the battle is lost, no further ship is created.
        Assert.Null(main.CreateUnit(0, new DataGenericUnit("Human_Fighter", 1, 0), 1, 0, true, 0, true));
    }

    /// <summary>
    /// For missions the id is 1000 times the difficulty plus the number, so 61 at difficulty 2
    /// gives 2061. Endless keeps the plain 7 and shows the difficulty in the name only.
    /// </summary>
    [Theory]
    [InlineData(QXGameMode.Mission, 61, 2, "Crazy-2-1", 2061, "")]
    [InlineData(QXGameMode.Mission, 5, 1, "Hard-1-5", 1005, "")]
    [InlineData(QXGameMode.Mission, 5, 0, "1-5", 5, "tutorial_mission")]
    [InlineData(QXGameMode.Endless, 7, 2, "Endless-2", 7, "")]
    [InlineData(QXGameMode.Tutorial, 1, 0, "Tutorial", 1, "tutorial_t")]
    public void AnalyticsKnowABattleByItsModeAndDifficulty(string mode, int mission, int diffcult, string name, int id, string lesson)
    {
        QXBattle.InitClear();
        QXBattle.gameMode = mode;
        QXBattle.missionId = mission;
        QXBattle.diffcult = diffcult;
        Assert.Equal(new AnalyticsLevel(name, id, lesson), AnalyticsLevel.OfBattle());
    }

    private sealed class Judge(Func<int, bool> isMet) : MissionEvent
    {
        /// <summary>
        /// The type is tested first, so the judge that throws does so only for TowerLive, the one
        /// case in which an error is expected.
        /// </summary>
        public override bool QuestCompleteTest(MissionQuestType type, int param) => type == MissionQuestType.TowerLive && isMet(param);
    }
}
