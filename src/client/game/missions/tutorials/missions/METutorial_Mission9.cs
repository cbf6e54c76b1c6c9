/*
 * Speaks a single line one second into the mission and asks for the dialog to be hidden 8 real
 * seconds later.
 */
namespace Game;

/// <summary>Introduces merchants.</summary>
public sealed class METutorial_Mission9() : TutorialEvent("M9T")
{
    protected override bool fadesAtStop => false;

    protected override IEnumerator<Wait> Progress()
    {
        yield return Wait.Seconds(1);
        Say(QXAudio.TutorialMerchant, 6);
        yield return RealSeconds(8);
        HideDialogIfComplete();
    }
}
