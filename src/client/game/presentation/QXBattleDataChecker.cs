using KestUI;

namespace Game;

/// <summary>Compares the player's data with the server's before a battle; where they differ, there is no battle.</summary>
public static class QXBattleDataChecker
{
    public const int CheckType_BattleQX = 0, CheckType_BattleCruise = 1, CheckType_BattleP5v5 = 2;

    private const string module = nameof(QXBattleDataChecker);
    private const float fadeSeconds = 0.3f, secondsUnseen = 5;

    private static LoadTaskQueue queue = new(checkIOState: true);

    /// <summary>Begins the check that is under way anew.</summary>
    private static Action? restart;

    private static bool isInterrupted;

    static QXBattleDataChecker() => Engine.OnReset(() =>
    {
        restart = null;
        queue = new(checkIOState: true);
        isRsp = isError = false;
    });

    /// <summary>The check has ended, be it well or not.</summary>
    public static bool isRsp { get; set; }

    public static bool isError { get; set; }

    private static KestFullScreenBlockDelay? waitingView => FullScreenBlockController.instance.Living()?.rspWaitingDelay;

    /// <summary>Without a login there is nothing to compare; a difference that the check has found ends the login too.</summary>
    private static bool isLoginLost => !GameClient.isLoginOK && GameClient.errorRspCode != RspCode.ClientDataLogicError;

    public static void CheckBattleQX(QXMissionList.Mission mission, string mode, int missionId, int diffcult, Action onSucc)
    {
        if (mode == QXGameMode.Endless) QXWorldData.endless.FixData(missionId);
        _Check(CheckType_BattleQX, onSucc);
    }

    public static void CheckBattleCruise(Action onSucc) => _Check(CheckType_BattleCruise, onSucc);
    public static void CheckBattleP5v5(Action onSucc) => _Check(CheckType_BattleP5v5, onSucc);

    /// <summary>For battles that need no check.</summary>
    public static void CheckSimple(Action onSucc)
    {
        restart = null;
        onSucc();
    }

    // The check goes out beside the player's actions, so it waits until the server has them all.
    public static void OnUpdate()
    {
        if (restart is null || isRsp) return;
        if (isLoginLost) isInterrupted = true;
        else if (isInterrupted) restart();
        else if (!GameClient.isInWaiting) queue.OnUpdate();
    }

    private static void _Check(int checkType, Action onSucc)
    {
        isRsp = isError = false;
        queue.Clear();
        restart = null;
        if (!BlockScreen())
        {
            onSucc();
            return;
        }
        restart = () => _Check(checkType, onSucc);
        isInterrupted = isLoginLost;
        if (isInterrupted) return;
        AddCheck(checkType);
        queue.SetFinish(() => Pass(onSucc), Fail);
    }

    private static bool BlockScreen()
    {
        if (waitingView == null) KestLog.MError(module, "show screen block fail:the scene has none");
        else waitingView.Show(alpha: 1, hard: false, fadeSeconds, secondsUnseen);
        return waitingView != null;
    }

    private static void AddCheck(int checkType)
    {
        QXWorldData.LazyPush();
        if (checkType == CheckType_BattleP5v5) DataAPI.CreateBattleP5v5CheckTask(queue);
        else if (checkType == CheckType_BattleCruise) DataAPI.CreateBattleCruiseCheckTask(queue);
        else DataAPI.CreateBattleCheckTask(queue);
    }

    private static void Pass(Action onSucc)
    {
        KestLog.MDebug(module, "pull and check ok");
        isRsp = true;
        waitingView.Living()?.Hide(hard: false, fadeSeconds, delayTime: 0);
        onSucc();
    }

    private static void Fail(ILoadTask task, int rspCode)
    {
        KestLog.Warning($"{module} fail: rspCode={rspCode}, msg={task.debugMsg}, GameClient.stateDebugMsg: {GameClient.stateDebugMsg}");
        isRsp = isError = true;
        waitingView.Living()?.Hide(hard: true);
        GameClient.SetClientDataLogicError(module, $"pullAndCheck fail: {task.debugMsg}");
    }
}
