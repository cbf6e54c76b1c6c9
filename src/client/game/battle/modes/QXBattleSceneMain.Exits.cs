namespace Game;

/// <content>The ways out; all their waits are in real time.</content>
public partial class QXBattleSceneMain
{
    private const float shortestEnd = 2;
    private const float maskFade = 0.15f;

    /// <summary>Shows that the battle is won: first the settlement, then after the delay the screen.</summary>
    public void WinBattle(float delay, Action resultSettlement, Action uiShow)
    {
        if (battleWinAni != null && !battleWinAni.activeSelf)
        {
            QXAudioPlayer.PlayOneShot(QXAudio.BattleWin, 1);
            battleWinAni.SetActive(true);
        }
        StartRoutine(End(delay, resultSettlement, uiShow, isWon: true));
    }

    public void LoseBattle(float delay, Action resultSettlement, Action uiShow) =>
        StartRoutine(End(delay, resultSettlement, uiShow, isWon: false));

    private IEnumerator<Wait> End(float delay, Action resultSettlement, Action uiShow, bool isWon)
    {
        var start = Time.unscaledNow;
        NetProblemGameStop.EndErrorCheck();
        yield return Wait.frame;
        yield return Wait.Until(() => !NetProblemGameStop.isInError);
        yield return Wait.RealSeconds(start + 1 - Time.unscaledNow);
        if (isWon) KestLog.Debug("QXBattleSceneMain: recovery showGameClientState = true");
        StopWatchingConnection();
        yield return Wait.frame;
        QXBattle.QuitGame();
        yield return Wait.frame;

        // The settlement changes the player's data, which a login that is under way would replace.
        while (!GameClient.isLoginOK) yield return Wait.frame;
        Guard(resultSettlement);
        yield return Wait.RealSeconds(start + Math.Max(delay, shortestEnd) - Time.unscaledNow);
        KestTimeScaleManager.gameTimeScale = 0;
        // Notices age with the game's time, and would now stay over the result.
        KestMsgScrollManager.inst.Living()?.HideAll();
        Guard(isWon ? level.Finish : level.Fail);
        QXAudioPlayer.ClearAll();
        QXAudioPlayer.battleAudioEnable = false;
        QXAudioPlayer.PlayBGM(isWon ? QXAudioPlayer.BGM_BATTLE_WIN : QXAudioPlayer.BGM_BATTLE_LOSS, false);
        Guard(uiShow);
        StartRoutine(QXBattleClear.instance!.Clear());
    }

    /// <summary>A script that fails in the settlement doesn't keep the battle from its end.</summary>
    private static void Guard(Action step) => Guarded.Run(nameof(QXBattleSceneMain), step);

    private static void StopWatchingConnection()
    {
        FullScreenBlockController.showGameClientState = true;
        NetProblemGameStop.Hide();
    }

    public void QuitBattle(Action returnToLobby)
    {
        Guard(level.Quit);
        StartRoutine(Leave(returnToLobby));
    }

    public void ErrorQuit(string msg, Action returnToLobby)
    {
        KestLog.Error("QXBattleSceneMain.ErrorQuit" + msg);
        StartRoutine(Leave(returnToLobby));
    }

    private IEnumerator<Wait> Leave(Action returnToLobby)
    {
        NetProblemGameStop.EndErrorCheck();
        yield return Wait.frame;
        yield return Wait.Until(() => !NetProblemGameStop.isInError);
        StopWatchingConnection();
        QXBattle.QuitGame();
        FullScreenBlockController.instance.Living()?.blackMask.Show(1, false, maskFade);
        yield return Wait.RealSeconds(maskFade);
        QXAudioPlayer.ResetBGM();
        yield return Wait.For(StartRoutine(QXBattleClear.instance!.Clear()));
        returnToLobby();
    }
}
