/*
 * Tutorial events are played here as a beginner would: the battle runs until the guide reaches a
 * stage or a pop-up appears, and then the finger answers. Begin clears the record of lessons,
 * RunUntil and RunUntilStage wait for a state instead of a fixed time, and ReachNest plays up to
 * the nest's question. What is checked is the speed of time, the blocking of input, and what is
 * written to the user state when the battle ends. A win records a lesson and a loss does not,
 * except for the old tutorial, which records nothing.
 */
namespace ClientTests;

public class TutorialTests
{
    private static readonly Vector2 middleLane = new(540, 900);

    private static QX2BattleMain main => MissionBattle.main;

    /// <summary>Begins a battle with one event, for a player who has seen no tutorial.</summary>
    internal static void Begin(string line) => MissionBattle.BeginQuiet(mission =>
    {
        mission.eventList = line;
        QXWorldData.userState.tutorial.Clear();
    });

    /// <summary>
    /// Gives up after 200 seconds' worth of frames, and the last line turns that into a failure.
    /// The condition is asked before each frame and once more at the end, so it must not change
    /// anything itself.
    /// </summary>
    internal static void RunUntil(Func<bool> isSo)
    {
        for (var i = 0; i < 200 / TestGame.frame && !isSo(); i++) Engine.Frame(TestGame.frame);
        Assert.True(isSo());
    }

    /// <summary>
    /// The guide numbers the steps of a stage, and ".1" is the first. InWorking is asked first
    /// because the instance is used without a check for null.
    /// </summary>
    internal static void RunUntilStage(string stage) =>
        RunUntil(() => KestUIGuide.InWorking() && KestUIGuide.instance!.itemExcutor.curStageName == $"{stage}.1");

    [Fact]
    public void TheFirstBattleAsksForOneShipThenForFiveAndEndsWithTheGiant()
    {
        Begin("METutorial_N1; MEWaves_Tutorial_Unit,1,Alien_Huge001,1,0,1200,0,40");
        // Opening the quit box and going on must not lose the lesson, which starts after it.
        Finger.Press(Key.Escape);
        Finger.Click("MessageBoxQuitBattle/GoOn");
        RunUntilStage("TutorialBuildUnit");
        Assert.Equal(0.2f, Time.scale, 0.001);
        Finger.Drag("PanelBuild/Unit1", middleLane);
        RunUntilStage("TutorialBuildUnitMulti");
        Assert.Equal(1, Time.scale);
        // The count starts at zero here, so the ship dragged for the first lesson does not count
        // towards the five.
        Assert.EndsWith("0/5", main.questInfo);
        for (var i = 0; i < 5; i++) Finger.Drag("PanelBuild/Unit1", middleLane);
        RunUntil(() => UnitManager.GetUnits(0).Any(unit => unit.unitName == "Human_Boss3"));
        Assert.False(KestUIGuide.isShown);

        // Setting the hit points to 0 leaves the death to the battle's own frames, so the end
        // comes the way it does in play.
        UnitManager.GetUnits(1).First(unit => unit.unitName == "Alien_Huge001").curHp = 0;
        RunUntil(() => QXBattle.isGameStop);
        Assert.True(QXWorldData.userState.HasTutorial("T1", false));
    }

    [Theory]
    [InlineData("METutorial_N1", 2)]
    [InlineData("METutorial_N1", 19)]
    [InlineData("METutorial_Mission3", 16)]
    public void ABattleThatIsLostMidwayLeavesNothingBlockedOrSlowed(string line, float seconds)
    {
        Begin(line);
        Finger.Run(seconds);
        // Checks that the chosen second really falls in a slowed or blocked moment. If the timing
        // of a lesson changes, the test fails here instead of passing without testing anything.
        Assert.True(Time.scale < 1 || FullScreenBlockController.instance!.inputBlock.shown);
        main.GameLose();
        Finger.Run(1);
        Assert.Equal((1, false, false), (Time.scale, FullScreenBlockController.instance!.inputBlock.shown, KestUIGuide.isShown));
        Assert.Empty(QXWorldData.userState.tutorial);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3, "Quest_3_1")]
    [InlineData(4, "Quest_Quicken", "Quest_4_1")]
    [InlineData(5, "Quest_5_1")]
    [InlineData(6)]
    [InlineData(7, "Quest_7_1")]
    [InlineData(8)]
    [InlineData(9)]
    public void PopUpsFreezeTheBattleAndAWinIsRecorded(int mission, params string[] popUps)
    {
        Begin($"METutorial_Mission{mission}");
        foreach (var popUp in popUps)
        {
            RunUntil(() => Finger.Sees(popUp));
            // The first tap comes too early and leaves the battle frozen; the second, 3.1 s later,
            // closes the pop-up and lets time run again.
            Finger.Click(popUp);
            Assert.Equal(0, Time.scale);
            Finger.Run(3.1f);
            Finger.Click(popUp);
            Assert.Equal(1, Time.scale);
        }
        // A mission without pop-ups gets 45 s, so that its lesson has time to run before the win.
        MissionBattle.Run(popUps.Length == 0 ? 45 : 3);
        main.safeBox.GameWin();
        RunUntil(() => QXBattle.isGameStop);
        Assert.Equal([$"M{mission}T"], QXWorldData.userState.tutorial);
    }

    [Fact]
    public void TheFirstMissionWaitsForTheSkillAndThenSendsItsBoss()
    {
        MissionBattle.BeginQuiet(mission =>
        {
            mission.eventList = "METutorial_Mission1";
            QXWorldData.userState.tutorial.Clear();
            // The lesson of the first battle has to be on record here, so the list is cleared and
            // then given "T1". At the end it holds more than one entry, hence the check with
            // Contains.
            QXWorldData.userState.tutorial.Add("T1");
        });
        RunUntil(() => main.uiPlay!.buttonSkill.firstCDTimer <= 0);

        // The lesson rests while the player does.
        main.BattlePause();
        // Fifteen seconds of pause, with the skill ready, would be time enough for the guide to
        // appear if it did not wait.
        Finger.Run(15);
        Assert.False(KestUIGuide.isShown);
        KestModalDialogManager.ExitWindow(ModalDialogExitCode.Close);

        RunUntilStage("TutorialCastSkill");
        Finger.Drag("PanelBuild/Skill", middleLane);
        // The boss is sent after the skill has been cast, so this wait cannot succeed before the
        // drag above.
        RunUntil(() => QXBattle.statistics!.enemy1BossAlive > 0);
        MissionBattle.Run(2);
        Assert.Equal((1, true), (Time.scale, main.eventTurretShieldLock));
        UnitManager.GetUnits(1).First(unit => unit.unitName == "Alien_Boss1_T").curHp = 0;
        RunUntil(() => QXBattle.isGameStop);
        Assert.Contains("M1T", QXWorldData.userState.tutorial);
    }

    /// <summary>Runs a battle at a nest until its only guard has fallen.</summary>
    internal static void ReachNest()
    {
        // One boss in a single wave is the guard; the nest's question follows when it has fallen.
        Begin("MEBoss,Alien_Boss1,1,0,1,30,1,1,yes,no; MENest");
        RunUntil(() => QXBattle.statistics!.enemy1BossAlive > 0);
        MissionBattle.Run(3);
        UnitManager.GetUnits(1).First(unit => unit.unitName == "Alien_Boss1").curHp = 0;
        RunUntil(() => Finger.Sees("Answer1"));
        Finger.Run(3);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheNestHoldsTheBattleForItsQuestionAndThenGivesUp(bool isAnswered)
    {
        ReachNest();
        Assert.Equal(0, Time.scale);
        if (isAnswered) Finger.Click("Answer1");
        // Without an answer the question goes away by itself, although battle time stands still at
        // scale 0. Both ways lead to a reply, "Reply1" or "Reply0", and to a victory for player 0.
        RunUntil(() => !Finger.Sees("Answer1"));
        Assert.Equal(KestLocalization.GetScene("Nest", isAnswered ? "Reply1" : "Reply0"), Finger.Read("Voice/Text"));
        RunUntil(() => QXBattle.isGameStop);
        Assert.Equal(0, QXBattle.winner);
    }

    [Fact]
    public void TheOldTutorialRunsEveryTimeAndRecordsNothing()
    {
        Begin("METutorial_Mission_Old");
        RunUntil(() => Finger.Sees("BaseHp"));
        main.safeBox.GameWin();
        RunUntil(() => QXBattle.isGameStop);
        // Its panel has to go with the end of the battle, even though the win cut the lesson
        // short.
        Assert.False(Finger.Sees("BaseHp"));
        Assert.Empty(QXWorldData.userState.tutorial);
    }
}
