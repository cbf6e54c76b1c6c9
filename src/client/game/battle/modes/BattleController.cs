using KestFramework;
using KestLua;

namespace Game;

/// <summary>What the controllers of all battle scenes share: their frame, mission events, pause, result and way out.</summary>
public abstract class BattleController : Component
{
    /// <summary>Seconds from the decision to the result screen.</summary>
    protected const float winDelay = 2.2f;

    private const float maskFade = 0.15f;

    /// <summary>Black while the battle is being set up.</summary>
    [Authored] public Image? imagePlayMask;

    public SceneObject uiWin = null!;
    public SceneObject uiLose = null!;
    public readonly List<MissionEvent> missionEvents = [];

    private Action[]? frameSteps;

    public static int missionId => QXBattle.missionId;
    public static int diffcult => QXBattle.diffcult;
    public static string gameMode => QXBattle.gameMode;
    public static QXBattleLoot? loot => QXBattle.loot;

    /// <summary>The templates of the result screens, and the scripts behind them.</summary>
    protected abstract (string win, string lose) screens { get; }

    protected abstract (string win, string lose) screenScripts { get; }

    /// <summary>The dialog that asks whether to leave.</summary>
    protected abstract string quitDialog { get; }

    /// <summary>The battle's own work of a frame, in its order; a step that fails doesn't stop the others.</summary>
    protected abstract Action[] FrameSteps();

    /// <summary>Where the player goes when he has left the battle.</summary>
    public abstract void ReturnToLobby();

    protected override void OnStep()
    {
        if (QXBattleSceneMain.isIdle) return;
        QXBattleDataChecker.OnUpdate();
        if (!QXBattle.initBattleOK) return;
        var goesBack = Keys.Released(Key.Escape) || Keys.Released(Key.Home);
        // The result can have something open above it.
        if (QXBattle.isGameStop && goesBack) BackKey.CloseTop();
        if (QXBattle.isGameStop || (goesBack && OnEscape())) return;
        if (KestGlobal.pause) return;
        frameSteps ??= FrameSteps();
        foreach (var step in frameSteps) Guarded.Run(gameMode, step);
    }

    protected override void OnApplicationQuit() => Common.QuitClear();

    /// <summary>Returns true when the frame ends here.</summary>
    protected virtual bool OnEscape()
    {
        if (!BackKey.CloseTop()) BattlePause();
        return true;
    }

    protected void MakeScreens()
    {
        var parent = SceneObject.FindActive("EndUI") ?? new SceneObject("EndUI");
        (uiWin, uiLose) = (MakeScreen(screens.win, parent), MakeScreen(screens.lose, parent));
    }

    private static SceneObject MakeScreen(string name, SceneObject parent)
    {
        var template = KestResourceManager.instance!.LoadAsset_SceneObject("GUI/Prefab", name);
        if (template == null) KestLog.Error($"There is no result screen {name}");
        var screen = template == null ? new SceneObject(name, parent) : SceneObject.Instantiate(template, parent);
        screen.name = name;
        screen.localScale = Vector3.one;
        screen.GetOrAdd<UIRect>().Fill();
        screen.SetActive(false);
        return screen;
    }

    protected void CoverScreen()
    {
        if (imagePlayMask == null) return;
        imagePlayMask.sceneObject.SetActive(true);
        imagePlayMask.color = Color.black;
    }

    /// <summary>The battle begins.</summary>
    protected void Begin()
    {
        // Else the fight would begin with all that loading and the lobby have left.
        Memory.ReleaseUnused();
        if (imagePlayMask != null)
            Tweens.Fade(imagePlayMask, 0, maskFade).Unscaled().OnDone(() => imagePlayMask.sceneObject.SetActive(false));
        QXBattleSceneMain.instance!.StartBattle();
        QXBattle.InitOK();
    }

    protected void UpdateEvents() => TellEvents(nameof(MissionEvent.OnUpdate), static missionEvent => missionEvent.OnUpdate());

    /// <summary>An event that fails is told again the next time, and doesn't stop the others from hearing it.</summary>
    protected void TellEvents(string hook, Action<MissionEvent> tell)
    {
        for (var i = 0; i < missionEvents.Count; i++)
        {
            try
            {
                tell(missionEvents[i]);
            }
            catch (Exception error)
            {
                KestLog.Error($"{missionEvents[i].GetType().Name}.{hook}: {gameMode}-{missionId}: {error.Message}", error.StackTrace);
            }
        }
    }

    public virtual void BattlePause()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick, 1);
        if (!QXBattle.isGameStop && !QXBattle.isGamePause) Pause(quitDialog);
    }

    protected void Pause(string dialogName)
    {
        Pause(true);
        if (KestModalDialogManager.ShowWindow(dialogName) is { } dialog) dialog.SetCloseCallback(GoOn);
        else Resume();
    }

    /// <summary>Also when the dialog was closed without a word; a battle that is left stays paused.</summary>
    private void GoOn(KestModalDialog dialog)
    {
        if (dialog.exitCode == ModalDialogExitCode.Close) Resume();
    }

    protected void Resume()
    {
        Pause(false);
        KestPopupTextWindow.HideMsg();
    }

    private void Pause(bool pause)
    {
        QXBattle.PauseGame(pause);
        TellEvents(nameof(MissionEvent.OnGamePause), missionEvent => missionEvent.OnGamePause(pause));
    }

    /// <summary>Decides the battle, once; false when that has happened already.</summary>
    protected bool Decide(int winner)
    {
        if (QXBattle.winner >= 0 || QXBattle.isGameStop) return false;
        QXBattle.winner = winner;
        return true;
    }

    /// <summary>From now on no unit fights, and none comes.</summary>
    protected virtual void _GameStop()
    {
        TellEvents(nameof(MissionEvent.OnGameStop), missionEvent => missionEvent.OnGameStop());
        QXBattle.StopGame();
        foreach (var unit in UnitManager.allUnits)
            if (unit.sceneObject.Get<QXUnitAI>() is { } ai) StopUnit(ai);
    }

    protected static void StopUnit(QXUnitAI ai)
    {
        ai.ClearCmd();
        ai.PushCmd(QXUnitAI.Stop, 0);
    }

    protected void TimeOut()
    {
        if (QXBattle.gameTimer > QXBattle.gameTime && Decide(winner: 1)) Lose(0);
    }

    protected void Win(float delay)
    {
        _GameStop();
        QXBattleSceneMain.instance!.WinBattle(delay, ResultSettlement, ShowWinUI);
    }

    protected void Lose(float delay)
    {
        _GameStop();
        QXBattleSceneMain.instance!.LoseBattle(delay, ResultSettlement_Fail, ShowLoseUI);
    }

    /// <summary>The player leaves the battle.</summary>
    public virtual void Quit()
    {
        if (QXBattle.isGameStop) return;
        _GameStop();
        Guarded.Run(nameof(Quit), OnQuit);
        Guarded.Run(nameof(Quit), ResultSettlement_Quit);
        QXBattleSceneMain.instance!.QuitBattle(ReturnToLobby);
    }

    protected virtual void OnQuit() { }

    protected virtual void ResultSettlement() => Tell(uiWin, screenScripts.win, nameof(ResultSettlement));
    protected virtual void ResultSettlement_Fail() => Tell(uiLose, screenScripts.lose, nameof(ResultSettlement));
    private void ResultSettlement_Quit() => Tell(uiLose, screenScripts.lose, "ResultQuit");
    private void ShowWinUI() => Tell(uiWin, screenScripts.win, "Show");
    private void ShowLoseUI() => Tell(uiLose, screenScripts.lose, "Show");

    private static void Tell(SceneObject screen, string script, string message) =>
        KestLuaComponentCall.GetComponent(screen, script)?.OnCall(new KestMessage(message));
}
