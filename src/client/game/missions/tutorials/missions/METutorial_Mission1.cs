namespace Game;

/// <summary>Teaches build points, the base's skill and the player's own ship; its waves come in every replay too.</summary>
public sealed partial class METutorial_Mission1() : TutorialEvent("M1T")
{
    private int skillCastCount;

    public override void OnStart(QXMissionList.Mission mission, string paramStr)
    {
        base.OnStart(mission, paramStr);
        Start(GenWave_1());
        Start(GenWave_0());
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
        main.player0Skill?.onCastNotify += _ => skillCastCount++;
        building.customUnitCreateCDTimer = 0;
        playUI.buttonCustomUnit.SetLightEnable(false);
        GroupOf(playUI.buttonCustomUnit).alpha = 0.4f;
        GroupOf(playUI.buttonCustomUnit).blocksPointer = false;
        GroupOf(playUI.buttonSkill).blocksPointer = false;
    }

    public override void OnUpdate()
    {
        main.eventTurretShieldLock = QXBattle.statistics!.enemy1BossAlive != 0;
        if (noToturial) return;
        if (QXBattle.missionId == 1) building.skillPoint = 0;
        WinWhenBossIsDead();
    }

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
        yield return Wait.Until(() => playUI.buttonSkill.firstCDTimer <= 8);
        Start(GenWave_CastSkillToEnemy(0));
        yield return Wait.Until(() => playUI.buttonSkill.firstCDTimer <= 0);
        yield return RealSeconds(4.25f);
        SlowDown();
        yield return RealSeconds(0.5f);
        Say(QXAudio.TutorialSkill, 1.5f, Entry.SamePanel);
        yield return RealSeconds(4);
        yield return AskToCast();
        LeaveGuide("TutorialCastSkill");
        SwitchOff(playUI.buttonSkill.imageLight);
        HideDialogIfComplete();
        SpeedUpAgain();
        yield return RealSeconds(5);
    }

    private IEnumerable<Wait> TeachCustomUnit()
    {
        Start(GenWave_CastSkillToEnemy(0));
        yield return RealSeconds(1);
        Start(GenWave_CustomUnitToEnemy(0));
        yield return RealSeconds(2);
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
        yield return Wait.Seconds(5);
        HideDialogIfComplete();
        yield return RemindToBuild(20);
    }

    protected override void TidyUp() => tutorialPanel.Find("BaseHp")?.SetActive(false);

    private Wait AskToCast()
    {
        Pulse(playUI.buttonSkill.imageLight, 0.2f);
        KestUIGuide.Show("TutorialCastSkill");
        skillCastCount = 0;
        GroupOf(playUI.buttonSkill).blocksPointer = true;
        return Wait.Until(() => skillCastCount > 0 || QXBattle.isGameStop);
    }
}
