/*
 * Lets the player pause the tutorial and leave it through a dialog, while other modes keep the
 * base class's handling of the escape key.
 */
namespace Game;

/// <content>Pauses and dialogs.</content>
public partial class QX2BattleMain
{
    private const string tutorialQuitDialog = "MessageBoxQuitTutorialBattle";

    /// <summary>A tutorial can't be left before this.</summary>
    private const float tutorialPauseTime = 15;

    protected override bool OnEscape()
    {
        if (gameMode != QXGameMode.Tutorial) base.OnEscape();
        else if (!BackKey.CloseTop() && QXBattle.gameTimer > tutorialPauseTime) BattleTutorialPause();
        return questDiglogClose;
    }

    public void BattleTutorialPause()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick, 1);
        if (QXBattle.isGameStop) return;
        // The same call opens and ends the pause.
        if (QXBattle.isGamePause) Resume();
        else Pause(tutorialQuitDialog);
    }

    /// <summary>The player stays in the tutorial.</summary>
    public void BattleTutorialPauseReturn() => Resume();
}
