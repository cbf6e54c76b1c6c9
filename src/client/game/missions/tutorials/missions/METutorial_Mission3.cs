namespace Game;

/// <summary>Shows where the battle tells its goal, which here is a boss.</summary>
public sealed class METutorial_Mission3() : TutorialEvent("M3T")
{
    protected override void Prepare() => playUI.questInfoAutoHideDisable = true;

    protected override IEnumerator<Wait> Progress()
    {
        yield return Wait.Seconds(1);
        Say(QXAudio.TutorialBoss1, 4);
        yield return RealSeconds(8);
        dialogMain.HideAll(true);
        yield return RealSeconds(5);
        PulseQuestLight();
        yield return ShowPopUp("Quest_3_1");
        SwitchOff(questLight);
    }
}
