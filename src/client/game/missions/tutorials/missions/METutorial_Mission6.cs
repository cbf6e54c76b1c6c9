/*
 * Plays its lines in one fixed sequence, using only timed waits and no action of the player. The
 * dialog is hidden after the words on defence and stays away for 10 seconds before the part on
 * skill points begins.
 */
namespace Game;

/// <summary>Explains defence and skill points.</summary>
public sealed class METutorial_Mission6() : TutorialEvent("M6T")
{
    protected override bool fadesAtStop => false;

    protected override IEnumerator<Wait> Progress()
    {
        yield return Wait.Seconds(5);
        Say(QXAudio.TutorialDefence, 4);
        yield return Wait.Seconds(10);
        dialogMain.HideAll(true);
        yield return Wait.Seconds(10);
        Write("TutorialM6Start", 2);
        yield return RealSeconds(4);
        Say(QXAudio.TutorialM6SkillPoint, 6, Entry.SamePanel);
        yield return RealSeconds(8);
        Say(QXAudio.TutorialM6UnitSkillPoint, 4, Entry.SamePanel);
        yield return RealSeconds(6);
        HideDialogIfComplete();
    }
}
