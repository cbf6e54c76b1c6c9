/*
 * Runs the first mission as two layers: waves of ships, and lessons that unlock the buttons step
 * by step. OnStart sends the two basic waves in any case, and with noToturial set it also starts
 * the remaining waves at fixed delays. Otherwise the lessons in Progress start those waves
 * themselves, timed to what is being taught. Prepare locks the skill and custom unit buttons, and
 * TeachSkill and TeachCustomUnit release them. The cast handler and AskToCast share
 * skillCastCount, through which the script learns that the player has used the skill.
 */
namespace Game;

/// <summary>Teaches build points, the base's skill and the player's own ship; its waves come in every replay too.</summary>
public sealed class METutorial_Mission1() : TutorialEvent("M1T")
{
    private static readonly int[] outerLanes = [0, 2];

    /// <summary>The enemies on the middle lane, which give skill and own ship something to aim at.</summary>
    private static readonly ScriptedShips column = new(player: 1, level: 1, gap: 0.05f);

    /// <summary>
    /// Raised by the handler that Prepare adds, and set back to 0 by AskToCast so that only casts
    /// made after the request count.
    /// </summary>
    private int skillCastCount;

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        base.OnStart(mission, paramStr);
        Start(GenWave_1());
        Start(GenWave_0());
        // The lessons start these four waves at their own moments, so starting them here as well
        // would send them twice. Without lessons the delays of 15, 25, 35 and 55 seconds keep the
        // same order: skill targets, boss, help, siege.
        if (!noToturial) return;
        Start(GenWave_CastSkillToEnemy(15));
        Start(GenWave_CustomUnitToEnemy(25));
        Start(GenWave_MoveHelp(35));
        Start(GenWave_Siege(55));
    }

    protected override void Prepare()
    {
        Control("ButtonAutoBattle").SetActive(false);
        main.OnAutoBuildChange();
        // Without a player skill no handler is added and the count stays 0.
        main.player0Skill?.onCastNotify += _ => skillCastCount++;
        building.customUnitCreateCDTimer = 0;
        playUI.buttonCustomUnit.SetLightEnable(false);
        GroupOf(playUI.buttonCustomUnit).alpha = 0.4f;
        // Neither button takes the pointer until its lesson sets this back to true: AskToCast for
        // the skill, TeachCustomUnit for the player's own ship.
        GroupOf(playUI.buttonCustomUnit).blocksPointer = false;
        GroupOf(playUI.buttonSkill).blocksPointer = false;
    }

    public override void OnUpdate()
    {
        // Worked out anew on each update and ahead of the return below, so the lock follows the
        // boss count in replays without lessons too.
        main.eventTurretShieldLock = QXBattle.statistics!.enemy1BossAlive != 0;
        if (noToturial) return;
        // Written back to 0 on each update, so skill points cannot add up while the lessons of
        // mission 1 are on.
        if (QXBattle.missionId == 1) building.skillPoint = 0;
        WinWhenBossIsDead();
    }

    /// <summary>
    /// The order matters: the skill is released and tried before the boss wave comes, and the
    /// friendly fleets start only after both button lessons.
    /// </summary>
    protected override IEnumerator<Wait> Progress() => InTurn(ExplainBuildPoints(), TeachSkill(), TeachCustomUnit(), BringHelp());

    private IEnumerable<Wait> ExplainBuildPoints()
    {
        yield return Wait.Seconds(1);
        Say(QXAudio.TutorialM1Start, 2);
        yield return RealSeconds(5);
        Say(QXAudio.TutorialBuildPoint, 6, Entry.CrossFade);
        yield return RealSeconds(8);
        Say(QXAudio.TutorialBuildPoint1, 3, Entry.SamePanel);
        yield return RealSeconds(4);
    }

    private IEnumerable<Wait> TeachSkill()
    {
        // The targets set out while up to 8 is left on the first cooldown, so that enemies are
        // already on the lane when the skill becomes ready.
        yield return Wait.Until(() => playUI.buttonSkill.firstCDTimer <= 8);
        Start(GenWave_CastSkillToEnemy(0));
        yield return Wait.Until(() => playUI.buttonSkill.firstCDTimer <= 0);
        yield return RealSeconds(4.25f);
        // Slowed play lasts until SpeedUpAgain below. Each path through AskToCast has to come to
        // an end, or the battle would stay slow.
        SlowDown();
        yield return RealSeconds(0.5f);
        Say(QXAudio.TutorialSkill, 1.5f, Entry.SamePanel);
        yield return RealSeconds(4);
        yield return AskToCast();
        LeaveGuide("TutorialCastSkill");
        // Ends the pulsing that AskToCast began on this light.
        SwitchOff(playUI.buttonSkill.imageLight);
        HideDialogIfComplete();
        SpeedUpAgain();
        yield return RealSeconds(5);
    }

    private IEnumerable<Wait> TeachCustomUnit()
    {
        // A second set of targets overlaps with the boss wave, which starts about a second later.
        // Neither is yielded, so the lesson goes on beside them.
        Start(GenWave_CastSkillToEnemy(0));
        yield return RealSeconds(1);
        Start(GenWave_CustomUnitToEnemy(0));
        yield return RealSeconds(2);
        // Who has skipped the advice to take it along has none to send.
        if (building.isNoneCustomUnit) yield break;
        // Undoes the dimming from Prepare. The pointer is let through only 2.5 real seconds later,
        // after the spoken hint; a player without a custom unit has left above, and the button
        // stays dim and locked.
        playUI.buttonCustomUnit.SetLightEnable(true);
        GroupOf(playUI.buttonCustomUnit).alpha = 1;
        yield return RealSeconds(0.5f);
        Say(QXAudio.TutorialBuildCustomUnit, 1.5f);
        yield return RealSeconds(2);
        GroupOf(playUI.buttonCustomUnit).blocksPointer = true;
        LeaveGuide("TutorialBuildCustomUnit");
    }

    private IEnumerable<Wait> BringHelp()
    {
        Start(GenWave_MoveHelp(5));
        Start(GenWave_Siege(25));
        // Equal to the delay of the help wave, so the dialog is cleared about when the first
        // friendly ships are called.
        yield return Wait.Seconds(5);
        HideDialogIfComplete();
        yield return RemindToBuild(20);
    }

    /// <summary>
    /// A missing BaseHp is passed over.
    /// </summary>
    protected override void TidyUp() => tutorialPanel.Find("BaseHp")?.SetActive(false);

    private Wait AskToCast()
    {
        Pulse(playUI.buttonSkill.imageLight, 0.2f);
        KestUIGuide.Show("TutorialCastSkill");
        // Reset before the button is unlocked, so that an earlier cast cannot end the wait at
        // once.
        skillCastCount = 0;
        GroupOf(playUI.buttonSkill).blocksPointer = true;
        // The end of the battle also ends the wait, which lets TeachSkill go on to restore the
        // play speed even if no skill was cast.
        return Wait.Until(() => skillCastCount > 0 || QXBattle.isGameStop);
    }

    private static IEnumerator<Wait> GenWave_0()
    {
        var friends = new ScriptedShips(player: 0, level: 1, gap: 0);
        yield return Wait.Seconds(4.5f);
        // Nine cruisers, three to a lane, are sent without waiting for the result; the four
        // factories follow 13 seconds later on the outer lanes only.
        friends.SendOn([1, 1, 1, 0, 0, 0, 2, 2, 2], "Human_Cruiser");
        yield return Wait.Seconds(13);
        friends.SendOn([0, 0, 2, 2], "Human_Factory");
    }

    private static IEnumerator<Wait> GenWave_1()
    {
        var enemies = new ScriptedShips(player: 1, level: 1);
        yield return Wait.Seconds(3);
        yield return enemies.SendOn([0, 0, 0, 1, 1, 1, 2, 2, 2], "Alien_Fighter");
        yield return Wait.Seconds(3);
        // Once a round has begun it goes on to its end without reading the flag again, so a stop
        // is noticed here only at the next pass.
        while (!QXBattle.isGameStop)
        {
            yield return enemies.Send(5, "Alien_Cruiser", lane: 0);
            yield return enemies.Send(3, "Alien_Cruiser", lane: 1);
            yield return enemies.Send(5, "Alien_Cruiser", lane: 2);
            yield return Wait.Seconds(20);
            foreach (var lane in outerLanes)
            {
                yield return enemies.Send(3, "Alien_BattleShip", lane);
                yield return enemies.Send(3, "Alien_Fighter", lane);
            }
            yield return Wait.Seconds(20);
        }
    }

    private static IEnumerator<Wait> GenWave_CastSkillToEnemy(float delay)
    {
        (float pause, string name)[] groups =
        [
            (delay, "Alien_Cruiser"), (2, "Alien_Bomber"), (1, "Alien_Cruiser"), (1, "Alien_Cruiser"), (1, "Alien_Cruiser"),
            (0.5f, "Alien_Cruiser"), (0.5f, "Alien_Bomber"),
        ];
        // The first pause is the caller's delay: 15 in a replay without lessons, 0 when a lesson
        // starts the wave. The other six add 6 seconds.
        foreach (var (pause, name) in groups)
        {
            yield return Wait.Seconds(pause);
            yield return column.Send(4, name);
        }
    }

    private IEnumerator<Wait> GenWave_CustomUnitToEnemy(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return column.Send(4, "Alien_Cruiser");
        yield return Wait.Seconds(0.5f);
        yield return column.Send(6, "Alien_Fighter");
        KestMsgScrollManager.ShowSceneMsgWithKey("EventBoss");
        // Kept in the inherited boss field, which is why this wave is an instance method while the
        // others are static.
        boss = column.Create("Alien_Boss1_T", ScriptedShips.middle, center: true);
        (float pause, int count)[] cruisers = [(1, 2), (1, 2), (8, 7), (1, 3), (1, 3), (8, 7), (1, 3), (1, 3)];
        // The pauses of 1, 1, 8, 1, 1, 8, 1 and 1 seconds keep cruisers coming for 22 seconds
        // after the boss, besides the time the sending takes.
        foreach (var (pause, count) in cruisers)
        {
            yield return Wait.Seconds(pause);
            yield return column.Send(count, "Alien_Cruiser");
        }
    }

    private static IEnumerator<Wait> GenWave_MoveHelp(float delay)
    {
        var friends = new ScriptedShips(player: 0, level: 15);
        yield return Wait.Seconds(delay);
        // Checked after the delay, so the state at arrival decides; on false neither cruisers nor
        // medics come.
        if (!AnnounceHelp()) yield break;
        yield return friends.Send(5, "Human_Cruiser");
        yield return Wait.Seconds(2);
        yield return friends.Send(3, "Human_Medic");
    }

    private static IEnumerator<Wait> GenWave_Siege(float delay)
    {
        var friends = new ScriptedShips(player: 0, level: 10);
        yield return Wait.Seconds(delay);
        // The delay is waited out once, then each round sends six sappers and four cruisers with
        // 17 seconds of pauses.
        while (!QXBattle.isGameStop)
        {
            yield return friends.Send(6, "Human_Sapper");
            yield return Wait.Seconds(2);
            yield return friends.Send(4, "Human_Cruiser");
            yield return Wait.Seconds(15);
        }
    }
}
