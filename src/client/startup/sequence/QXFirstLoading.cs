using System.Diagnostics;
using static Game.QXFirstLoadingState;

namespace Game;

/// <summary>
/// Takes the game from its first scene into the lobby, stage by stage. It begins anew whenever that scene is loaded again,
/// and then leaves out what a run of the game needs only once.
/// </summary>
public sealed partial class QXFirstLoading : Component
{
    public const string sceneName = "QXFirstLoading";

    private static readonly string[] dots = [".", "..", "..."];
    private static readonly Stopwatch watchTotal = new();

    private static bool appBasicConfigInit, appChlModuleInit, gameNewBasic, urInit, gameNew, gameNewLoad;
    private static bool newInstallForEvent;

    private readonly KestPerfBool newInstall = new("FirstLoading_newInstall");
    private readonly KestPerfBool firstShowAgreement = new("FirstLoading_firstShowAgreement");
    private readonly Stopwatch watchStep = new();

    /// <summary>The rest of the sign-in loop is left out, and the loop begins again.</summary>
    private bool startsOver;

    static QXFirstLoading() => Engine.OnReset(() =>
        appBasicConfigInit = appChlModuleInit = gameNewBasic = urInit = gameNew = gameNewLoad = newInstallForEvent = false);

    private static string elapsedTimeTotal => TimeText(watchTotal);

    public static void LoadingAnalyticsEvent(string eventName) =>
        KestAppTool.AnalyticsEvent(newInstallForEvent ? "newInstall_loading" : "loading", "step", eventName);

    public static void UserLoadCompleteDebug()
    {
        watchTotal.Stop();
        KestLog.Info($"### User Load Complete ,total time = {elapsedTimeTotal}");
    }

    protected override void OnStart() => StartRoutine(Guard(Run()));

    /// <summary>The back key is as good as the button that closes or refuses; a dialog without one needs an answer.</summary>
    protected override void OnStep()
    {
        if (!Keys.Released(Key.Escape) || KestModalDialogManager.instance.Living()?.callStack.Last is not { Value: var top }) return;
        foreach (var button in top.sceneObject.GetAllInChildren<KestModalDialogButton>())
            if (button.mb is ModalDialogExitCode.Close or ModalDialogExitCode.No && top.Exit(button.mb)) return;
    }

    protected override void OnDestroy() => KestLog.Debug("QXFirstLoading:OnDestroy");

    private IEnumerable<Wait> Run()
    {
        BootReset();
        return InTurn(
            Now(AppSystemConfigSetup_FirstTimeOnly),
            Now(CheckFolders),
            AskForAgreement,
            SetUpChannel,
            SetUpEntry,
            Now(Game_New_Basic_FirstTimeOnly),
            RequestEntry,
            URUpdate,
            LoadAB,
            Now(LuaSetup),
            Now(CreateUI),
            Now(Game_New_FirstTimeOnly),
            Now(Game_Init),
            Now(CheckServerList),
            SignInLoop);
    }

    private IEnumerable<Wait> SignInLoop()
    {
        while (!isGameStartError && !gameInitAndLoginOK)
        {
            startsOver = false;
            var pass = InTurn(LoadAccount, SignIn, SignInWithAgent, FinishSignIn, ChooseServer, ChooseRole, MainServerConnect, LogIn);
            foreach (var wait in pass) yield return wait;
        }
    }

    /// <summary>Runs stages one after the other, until one of them fails or lets the sign-in start over.</summary>
    private IEnumerable<Wait> InTurn(params Func<IEnumerable<Wait>>[] stages) =>
        stages.TakeWhile(_ => !isGameStartError && !startsOver).SelectMany(stage => stage());

    /// <summary>A stage that waits for nothing.</summary>
    private static Func<IEnumerable<Wait>> Now(Action stage) => () =>
    {
        stage();
        return [];
    };

    private static string StateText(string key) => KestLocalization.Get("InitState", key);
    private static string TimeText(Stopwatch watch) => string.Create(Numbers.culture, $" time: {watch.Elapsed.TotalSeconds:0.000}");

    private void LogStep(string step, string detail = "")
    {
        KestLog.Debug($"<color=green>#{step}# OK{detail}: {TimeText(watchStep)}</color>");
        watchStep.Restart();
    }
}
