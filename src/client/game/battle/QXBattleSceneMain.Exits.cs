/*
 * Runs the two ways out of a battle as routines. WinBattle and LoseBattle share End, which settles
 * the result, stops game time, shows the result screen and then starts the clearing; QuitBattle
 * and ErrorQuit share Leave, which clears first and then returns to the lobby. Both let a pending
 * network error finish before they quit the game.
 */
namespace Game;

/// <content>The ways out; all their waits are in real time.</content>
public partial class QXBattleSceneMain
{
    private const float shortestEnd = 2;
    private const float maskFade = 0.15f;

    /// <summary>Shows that the battle is won: first the settlement, then after the delay the screen.</summary>
    public void WinBattle(float delay, Action resultSettlement, Action uiShow)
    {
        // An animation that is already active isn't started again, nor is its sound.
        if (battleWinAni != null && !battleWinAni.activeSelf)
        {
            QXAudioPlayer.PlayOneShot(QXAudio.BattleWin, 1);
            battleWinAni.SetActive(true);
        }
        StartRoutine(End(delay, resultSettlement, uiShow, QXAudioPlayer.BGM_BATTLE_WIN));
    }

    public void LoseBattle(float delay, Action resultSettlement, Action uiShow) => StartRoutine(End(delay, resultSettlement, uiShow, QXAudioPlayer.BGM_BATTLE_LOSS));

    private IEnumerator<Wait> End(float delay, Action resultSettlement, Action uiShow, int music)
    {
        var start = Time.unscaledNow;
        NetProblemGameStop.EndErrorCheck();
        yield return Wait.frame;
        yield return Wait.Until(() => !NetProblemGameStop.isInError);
        // Waits only for what is left of the first second, as the error check may have used some
        // or all of it.
        yield return Wait.RealSeconds(start + 1 - Time.unscaledNow);
        NetProblemGameStop.Hide();
        yield return Wait.frame;
        QXBattle.QuitGame();
        yield return Wait.frame;
        Guard(resultSettlement);
        // Counted from the start, not from here: with a delay of 5 and 1.2 seconds gone it waits
        // 3.8 more, and a delay of 0.5 is raised to 2.
        yield return Wait.RealSeconds(start + Math.Max(delay, shortestEnd) - Time.unscaledNow);
        // Game time stops only now, so the battle scene can keep moving behind the wait, which
        // runs on real time.
        KestTimeScaleManager.gameTimeScale = 0;
        QXAudioPlayer.ClearAll();
        QXAudioPlayer.battleAudioEnable = false;
        QXAudioPlayer.PlayBGM(music, false);
        Guard(uiShow);
        // Not waited for: the result screen is already up while the battle is cleared.
        StartRoutine(QXBattleClear.instance!.Clear());
    }

    /// <summary>A script that fails in the settlement doesn't keep the battle from its end.</summary>
    private static void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            KestLog.Error($"QXBattleSceneMain: {error.Message}", error.StackTrace);
        }
    }

    public void QuitBattle(Action returnToLobby) => StartRoutine(Leave(returnToLobby));

    public void ErrorQuit(string msg, Action returnToLobby)
    {
        KestLog.Error("QXBattleSceneMain.ErrorQuit" + msg);
        QuitBattle(returnToLobby);
    }

    private IEnumerator<Wait> Leave(Action returnToLobby)
    {
        NetProblemGameStop.EndErrorCheck();
        yield return Wait.frame;
        yield return Wait.Until(() => !NetProblemGameStop.isInError);
        NetProblemGameStop.Hide();
        QXBattle.QuitGame();
        FullScreenBlockController.instance.Living()?.blackMask.Show(1, false, maskFade);
        // Lasts as long as the fade, so that the clearing begins behind a black screen.
        yield return Wait.RealSeconds(maskFade);
        QXAudioPlayer.ResetBGM();
        // Waits for the clearing to end, so the lobby is entered only after it.
        yield return Wait.For(StartRoutine(QXBattleClear.instance!.Clear()));
        returnToLobby();
    }
}
