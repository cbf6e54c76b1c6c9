using KestLua;

namespace Game;

/// <summary>Prepares a battle scene, and sequences its ways out: won, lost or left.</summary>
public class QXBattleSceneMain : Component
{
    private const float shortestEnd = 2;
    private const float maskFade = 0.15f;

    /// <summary>Shown when the battle is won.</summary>
    [Authored] public SceneObject? battleWinAni;

    private AnalyticsLevel level;

    static QXBattleSceneMain() => Engine.OnReset(() => instance = null);

    public static QXBattleSceneMain? instance { get; private set; }

    /// <summary>The scene was opened before the game had begun; nothing in it runs, and the start-up takes over.</summary>
    public static bool isIdle => !QXFirstLoadingState.gameInitAndLoginOK;

    protected override void OnCreate()
    {
        instance = this;
        // What the battle makes is to end with it, not to stay in the lobby's scene.
        Scenes.active = sceneObject.scene!;
        if (battleWinAni != null) battleWinAni.SetActive(false);
        BattleTimer.Create(sceneObject);
        BattleLogicFrame.Create(sceneObject);
        Tweens.KillAll();
        if (isIdle) Scenes.Load("QXFirstLoading");
        else Prepare();
    }

    private static void Prepare()
    {
        KestTimeScaleManager.Clear(0);
        PlayerData.ClearTempSourceList();
        Common.ReleaseMemory();
        Common.InitScene(GameState.Battle, "QXBattle");
        BattleTextPopManager.Init();
        QXBattleReportButton.ResetReportCount();
        WatchConnection();
        ScreenPointerShow.Reset();
    }

    /// <summary>A battle signs in again by itself and isn't ended by an update; only its own panel tells of a bad connection.</summary>
    private static void WatchConnection()
    {
        GameClient.SetCallback(OnGameRecalc, null, null);
        GameClient.autoReloginAllowRspCode = [-5, -3];
        GameClient.returnToFirstMenuRspCode = [-14];
        GameClient.autoReloginTime = 0.5f;
        KestNetworkTime.disableVersionCheck = true;
        FullScreenBlockController.showGameClientState = false;
        NetProblemGameStop.Show();
    }

    /// <summary>The player has been signed in again: what is open may show data that is no longer his.</summary>
    public static bool OnGameRecalc(string id)
    {
        KestModalDialogManager.ExitWindowForce("MessageBoxChest", ModalDialogExitCode.Close);
        KestPopupTextWindow.HideMsg();
        KestPopupFixWindow.HideMsg();
        KestPopupFixWidthWindow.HideMsg();
        KestPopupHyperFixWidthWindow.HideMsg();
        ScreenPointerShow.Clear();
        KestModalDialogManager.instance.Living()?.ExitOutdated();
        KestLuaClient.Call("QXBattleSceneMainEvent.OnGameRecalc");
        return true;
    }

    protected override void OnStart()
    {
        if (isIdle) return;
        Guarded.Run("AutoAds init fail", PrepareAds);
        level = AnalyticsLevel.OfBattle();
        Guarded.Run("Analytics init fail", level.Start);
        SystemOptionHelper.ApplyDisplayEffectLevel(QXBattle.isBattleQX);
        BattleRehearsal.Run();
        // The last battle may have switched them off for its lessons.
        KestMsgScrollManager.SetEnable(true);
        // The notices may be the lobby's, which stand in the middle of the field.
        KestMsgScrollManager.inst.Living()?.Raise(true);
    }

    private static void PrepareAds()
    {
        if (ConfigPrivilege.disableAds) return;
        KestAppTool.AutoAdsInit(null, null, null, null);
        KestAppTool.AutoAdsPrepareRewardedVideo();
        KestAppTool.AutoAdsPrepareInterstitial();
    }

    protected override void OnDestroy()
    {
        if (!ReferenceEquals(instance, this)) return;
        instance = null;
        KestMsgScrollManager.inst.Living()?.Raise(false);
    }

    /// <summary>Time begins to run.</summary>
    public void StartBattle()
    {
        if (!QX2BattlePlaySpeedButton.LoadState()) KestTimeScaleManager.gameTimeScale = 1;
    }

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

/// <summary>A battle as analytics know it, to which they are told its start and its end.</summary>
/// <param name="lesson">Names the events of battles in which the player still learns; empty for all others.</param>
internal readonly record struct AnalyticsLevel(string name, int id, string lesson)
{
    private const int lastLesson = 10;

    internal static AnalyticsLevel OfBattle()
    {
        var id = QXBattle.missionId;
        var diffcult = QXBattle.diffcult;
        if (QXBattle.gameMode == QXGameMode.Mission) return OfMission(id, diffcult);
        var name = QXBattle.missionName != "" ? QXBattle.missionName : QXBattle.gameMode;
        if (diffcult > 0) name += $"-{diffcult}";
        return new(name == "" ? "Unknown" : name, id, QXBattle.gameMode == QXGameMode.Tutorial ? "tutorial_t" : "");
    }

    private static AnalyticsLevel OfMission(int missionId, int diffcult)
    {
        var (prefix, id) = diffcult switch
        {
            >= 2 => ("Crazy-", missionId + 2000),
            1 => ("Hard-", missionId + 1000),
            _ => ("", missionId),
        };
        return new(prefix + QXUtils.GetMissionIdStr(missionId), id, id <= lastLesson ? "tutorial_mission" : "");
    }

    internal void Start()
    {
        KestAppTool.AnalyticsInit();

        // Closes a level that an earlier run has left open.
        KestAppTool.AnalyticsLevelFail(name, id, 0);
        TellLesson("start");
        KestAppTool.AnalyticsLevelStart(name, id);
    }

    internal void Finish()
    {
        KestAppTool.AnalyticsLevelFinish(name, id);
        TellLesson("finish");
    }

    internal void Fail() => Fail("fail");
    internal void Quit() => Fail("quit");

    private void Fail(string how)
    {
        KestAppTool.AnalyticsLevelFail(name, id, 0);
        TellLesson(how);
    }

    private void TellLesson(string stage)
    {
        if (lesson != "") KestAppTool.AnalyticsEvent($"{lesson}_{stage}_{id}", "tutorial", "1");
    }
}
