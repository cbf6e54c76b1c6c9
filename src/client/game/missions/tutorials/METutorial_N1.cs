/*
 * Leads the player through his first battle in four chapters, which Progress chains after the
 * base's OnStart has called Prepare. SetTask sets a goal, QX2UnitCreated raises the count as ships
 * are made, and the wait from AskToBuild ends once isTaskDone holds. OnUpdate meanwhile shows the
 * quest text and watches for the boss's death, which wins the battle. When the battle stops, the
 * base halts the script and calls TidyUp, and RecordWin if the player has won.
 */
namespace Game;

/// <summary>The player's first battle, on one lane: he sends one ship, then five, and then fights a giant with help.</summary>
public sealed class METutorial_N1() : TutorialEvent("T1")
{
    private const string bossName = "Alien_Huge001";
    private const string hpLock = "TutorialHpLock";
    private const float dimmed = 0.4f;
    private const int fullPoints = 30;

    private static readonly string[] overlays =
        ["BaseHp", "ChannelArea1", "ChannelArea2", "ChannelArea3", "Mask", "MaskSpecial", "Quest_0_1"];

    private static readonly ScriptedShips enemies = new(player: 1, level: 1);
    private static readonly ScriptedShips friends = new(player: 0, level: 1);

    /// <summary>How many ships the present task asks for; 0 before the first.</summary>
    private int buildGoal;

    private int unitBuildCount;
    private string questText = "";
    private bool blocksInput;

    /// <summary>
    /// Overrides the base's test of saved progress and difficulty, so the script runs even when
    /// this tutorial is already recorded.
    /// </summary>
    protected override bool isWanted => true;
    protected override bool fadesAtStop => false;

    private static Image unitLight => playUI.buttonUnits[0].imageLight;

    protected override void Prepare()
    {
        Report("tutorial_n1_start");
        QXOption.missionAutoBattle.value = false;
        main.OnAutoBuildChange();
        QXBattle.onUnitCreatedPlayer0 += QX2UnitCreated;
        foreach (var button in (string[])["ButtonAutoBattle", "ButtonQuit", "ButtonSpeedUp", "ButtonTutorialQuit"])
            Control(button).SetActive(false);
        Overlay("MaskSpecial").SetActive(true);
        building.recoverSpeed = 1;
        building.point = fullPoints;
        foreach (var button in (Component[])[playUI.buttonCustomUnit, playUI.buttonSkill, .. playUI.buttonUnits])
            GroupOf(button).alpha = dimmed;
        BlockInput(true);
        // Runs beside the script, which doesn't wait for the camera to arrive.
        Start(IntroduceField());
        CloseOuterLanes();
    }

    public override void OnUpdate()
    {
        // Emptied at each update, so that skill points can't add up during this battle.
        building.skillPoint = 0;
        main.meQuestInfo += questText;
        WinWhenBossIsDead();
    }

    /// <summary>
    /// The chapters are lazy: the body of one first runs when the one before is used up, so the
    /// goal of five ships can't replace the goal of one too early.
    /// </summary>
    protected override IEnumerator<Wait> Progress() => InTurn(Introduce(), TeachOneShip(), TeachSeveralShips(), Attack());

    private IEnumerable<Wait> Introduce()
    {
        KestMsgScrollManager.SetEnable(false);
        yield return Wait.Seconds(1.5f);
        // Looked up only once, so the boss must be on the field by now. While this is null,
        // WinWhenBossIsDead does nothing.
        boss = UnitManager.GetUnits(1).FirstOrDefault(unit => unit.unitName == bossName);
        KestUIGuide.Show("FirstBattleEnter");
        yield return Wait.Seconds(3);
        Say(QXAudio.Tutorial1Introduce1, 7);
        yield return Wait.Seconds(8);
        HideDialogIfComplete();
        KestUIGuide.Show("Tutorial1Introduce");
        Overlay("MaskSpecial").SetActive(false);
        yield return Wait.Seconds(1.5f);
    }

    private IEnumerable<Wait> TeachOneShip()
    {
        SetTask(1, "tutorial_n1_1_build_single");
        Say(QXAudio.TutorialBuildUnit, 3);
        yield return Wait.Seconds(3);
        HandOverFirstButton();
        // Game speed eases down to 0.2 until the ship is built. If the battle stops before
        // SpeedUpAgain, the base sets the speed back to 1.
        SlowDown();
        yield return AskToBuild("TutorialBuildUnit", pulseTime: 0.2f);
        EndTask("TutorialBuildUnit");
        SpeedUpAgain();
        yield return Wait.Seconds(3);
        Praise();
        yield return Wait.Seconds(1.5f);
        LeaveGuide("TutorialBuildUnit");
    }

    private IEnumerable<Wait> TeachSeveralShips()
    {
        SetTask(5, "tutorial_n1_2_build_multi");
        Say(QXAudio.TutorialBuildUnitMulti, 3, Entry.SamePanel);
        yield return AskToBuild("TutorialBuildUnitMulti", pulseTime: 0.15f);
        EndTask("TutorialBuildUnitMulti");
        yield return Wait.Seconds(3);
        Praise();
        // The first lesson leaves its locks on, so this takes them off the ships of both lessons
        // before the attack.
        foreach (var ship in ownShips) ship.buffList.Cancel(hpLock);
        yield return Wait.Seconds(1.5f);
        LeaveGuide("TutorialBuildUnitMulti");
    }

    /// <summary>
    /// The script ends with this chapter but the battle goes on: the waves run in their own
    /// routine, and OnUpdate still waits for the boss to die.
    /// </summary>
    private IEnumerable<Wait> Attack()
    {
        Say(QXAudio.TutorialAttackEnemy, 5);
        yield return Wait.Seconds(5);
        BeginAttack();
        yield return Wait.Until(dialogMain.IsComplete);
        dialogMain.HideAll(true);
    }

    protected override void TidyUp()
    {
        // The battle can stop in any chapter, even before HandOverFirstButton has lifted the
        // block, so everything is cleared here whether it was shown or not.
        BlockInput(false);
        Control("ButtonQuit").SetActive(false);
        SwitchOff(questLight);
        SwitchOff(unitLight);
        foreach (var child in overlays) tutorialPanel.Find(child)?.SetActive(false);
    }

    protected override void RecordWin()
    {
        Report("tutorial_n1_finish");
        DataAPI.UserState_TutorialAdd(tutorialStateName);
    }

    /// <summary>
    /// Queried anew at each use, so a loop also meets the ships built since the last one.
    /// </summary>
    private static IEnumerable<Unit> ownShips => UnitManager.GetUnits(0).Where(unit => unit.unitClass == UnitClass.Simple);

    private static void Report(string step) => KestAppTool.AnalyticsEvent(step, "tutorial", "1");

    private static void CloseOuterLanes()
    {
        // Lane 1 stays open; it is the middle lane to which ScriptedShips.SendAt sends its ships.
        foreach (var lane in (int[])[0, 2])
        {
            playUI.channelAreas[lane].sceneObject.SetActive(false);
            playUI.channelAreasDisable[lane] = true;
        }
        playUI.questInfoAutoHideDisable = true;
        foreach (var capture in main.channelCaptures) capture.Disable();
    }

    /// <summary>The window of a pause has to be within reach.</summary>
    public override void OnGamePause(bool pause)
    {
        base.OnGamePause(pause);
        // Only the display changes and blocksInput keeps its value, so the end of the pause knows
        // to put the block back.
        if (blocksInput) ShowBlock(!pause);
    }

    private void BlockInput(bool yes)
    {
        // Only a change reaches the controller, so a repeated call with the same value does
        // nothing.
        if (blocksInput == yes) return;
        blocksInput = yes;
        ShowBlock(yes);
    }

    private static void ShowBlock(bool yes)
    {
        if (yes) FullScreenBlockController.instance!.inputBlock.Show();
        else FullScreenBlockController.instance!.inputBlock.Hide();
    }

    private void HandOverFirstButton()
    {
        // Only slot 0 takes the pointer and returns to full opacity; the other unit buttons stay
        // dimmed.
        foreach (var (slot, button) in playUI.buttonUnits.Index()) GroupOf(button).blocksPointer = slot == 0;
        Tweens.Fade(GroupOf(playUI.buttonUnits[0]), 1, 0.15f);
        BlockInput(false);
        Control("ButtonTutorialQuit").SetActive(true);
    }

    private void SetTask(int ships, string analyticsStep)
    {
        // Must come before CountBuilt, which writes the goal into the quest text.
        buildGoal = ships;
        CountBuilt(0);
        Report(analyticsStep);
    }

    /// <summary>Points at the button and waits until the task is done; the player's ships can't be hurt meanwhile.</summary>
    private Wait AskToBuild(string stage, float pulseTime)
    {
        // Counts from zero again, so a ship made while the line was being spoken doesn't fulfil
        // the task.
        CountBuilt(0);
        building.point = fullPoints;
        PulseQuestLight();
        Pulse(unitLight, pulseTime).Delay(2.5f);
        Start(ShowIfOpen(stage));
        return Wait.Until(() =>
        {
            // The condition also does work: each check locks the ships present, so one built
            // during the wait is covered at the next check.
            foreach (var ship in ownShips) Buff.CreateAndAdd<BuffTutorialHpLock>(ship, null, hpLock, BuffGetMode.Special);
            return isTaskDone;
        });
    }

    /// <summary>
    /// A stopped battle or auto battle also counts as done; otherwise the script would wait for
    /// ships that the player may never build.
    /// </summary>
    private bool isTaskDone => unitBuildCount >= buildGoal || QXBattle.isGameStop || QXOption.missionAutoBattle.value;

    /// <summary>A quick player is done before the guide comes, which would then wait for him for good.</summary>
    private IEnumerator<Wait> ShowIfOpen(string stage)
    {
        yield return RealSeconds(1);
        if (!isTaskDone) KestUIGuide.Show(stage);
    }

    private static void EndTask(string stage)
    {
        LeaveGuide(stage);
        SwitchOff(questLight);
        SwitchOff(unitLight);
    }

    private static void Praise()
    {
        Voice(QXAudio.TutorialsGoodJob);
        KestUIGuide.Show("TutorialQuestDone");
    }

    private void QX2UnitCreated(Unit unit, int channel)
    {
        // Ships made before the first task are ignored, as are those that cost more skill points
        // than build points: a build cost of 0 and a skill cost of 3 doesn't count.
        if (buildGoal > 0 && unit.unitClass == UnitClass.Simple && !CostsSkillPoints(unit)) CountBuilt(unitBuildCount + 1);
    }

    private void CountBuilt(int count)
    {
        unitBuildCount = count;
        // The shown count is capped at the goal: seven ships for a goal of five read 5/5, while
        // unitBuildCount keeps the seven.
        var progress = $"{Numbers.Text(Math.Min(count, buildGoal))}/{Numbers.Text(buildGoal)}";
        questText = KestLocalization.FormatSceneType("QXBattleTutorial", "TutorialQuest_Build", buildGoal, progress);
    }

    private static IEnumerator<Wait> IntroduceField()
    {
        yield return Wait.frame;
        var camera = main.battleCamera!;
        var place = camera.sceneObject;
        var follower = camera.sceneObject.Get<BattleCamera>()!;
        // Position and zoom are saved before the lines below overwrite them, because the tweens
        // and InitPosition lead back to them.
        var home = place.position;
        var homeSize = camera.halfHeight;
        follower.enabled = false;
        place.position = new Vector3(0, 900, -1000);
        camera.halfHeight = 1500;
        Tweens.MoveY(place, 300, 2).Delay(1).Ease(Ease.Linear);
        Tweens.MoveY(place, home.y, 1).Delay(3).Ease(Ease.Linear);
        Tweens.To(camera, seen => seen.halfHeight, (seen, size) => seen.halfHeight = size, homeSize, 3).Delay(2).Ease(Ease.Linear);
        yield return RealSeconds(5.5f);
        follower.enabled = true;
        follower.InitPosition(home);
    }

    private static void BeginAttack()
    {
        Start(GenWave());
        // With the default gap these two ships come 0.02 seconds apart; the gap of 0 below creates
        // its pair without a wait between them.
        new ScriptedShips(player: 1, level: 10).SendAt([-100, 100], "Alien_Tank");
        KestMsgScrollManager.ShowSceneMsgWithKey("EventMyWave");
        new ScriptedShips(player: 0, level: 3, gap: 0).SendAt([-200, 200], "Human_Boss3", behind: 10);
        building.recoverSpeed = 0.5f;
        building.point = fullPoints;
    }

    private static IEnumerator<Wait> GenWave()
    {
        // Tested only between rounds. If the battle stops within one, Create returns null and the
        // rest of the round sends no ships.
        while (!QXBattle.isGameStop)
        {
            // Yielding the result holds the next group back until this one is out: six ships at
            // 0.02 seconds each take about 0.12 seconds.
            yield return enemies.SendAt([300, 200, 100, -100, -200, -300], "Alien_Fighter");
            yield return enemies.SendAt([-200, -150, -100, 100, 150, 200], "Alien_Cruiser", behind: 50);
            yield return friends.SendAt([150, 100, -100, -150], "Human_SmallTank", behind: 50);
            yield return friends.SendAt([-100, 100], "Human_Factory");
            yield return Wait.Seconds(20);
        }
    }
}
