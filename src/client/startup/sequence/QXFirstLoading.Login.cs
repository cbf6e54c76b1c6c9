/*
 * Opens the connection to the chosen server, sends the login and then follows it to the end.
 * MainServerConnect polls GameClient frame by frame until it is connected, an error is flagged or
 * time runs out; LogIn sends the request first and puts any outstanding loading before
 * FollowLogin, which reads the result. Success goes through EnterLobby, which reports the login
 * and lets the preloaded scene take over.
 */
using static Game.QXFirstLoadingState;

namespace Game;

/// <content>Connects to the game server and logs in, while the game loads; then hands over to the lobby.</content>
public sealed partial class QXFirstLoading
{
    private const float connectSeconds = 30;
    private const float secondsPerDot = 0.333f;

    private bool _connectError;

    public void OnSocketError() => _connectError = true;

    private IEnumerable<Wait> MainServerConnect()
    {
        LoadingAnalyticsEvent("mainServerConnect");
        GameSetup.Connect(serverEntry.server!.mainURL);
        // Clears an error left by an earlier attempt, before the handler is attached that may set
        // it again.
        _connectError = false;
        progress = noProgress;
        GameClient.IOClient.onError += OnSocketError;
        // Adds up unscaled frame time, so the limit of 30 seconds doesn't depend on the game's
        // time scale.
        for (var timer = 0f; !GameClient.isConnectionOK && !_connectError && timer <= connectSeconds; timer += Time.unscaledStep)
        {
            stateDesc = StateText("Connecting") + dots[(int)(timer / secondsPerDot) % dots.Length];
            yield return Wait.frame;
        }
        // Detached on both outcomes, so repeated attempts don't pile up handlers.
        GameClient.IOClient.onError -= OnSocketError;
        if (GameClient.isConnectionOK) LogStep("MainServerConnect");
        else
        {
            GameClient.Free();
            StopAndOfferReset("Connecting", "MainConnect");
        }
    }

    private IEnumerable<Wait> LogIn()
    {
        watchTotal.Restart();
        state = State_UserLogin;
        ShowBackgroundStage(BackgroundStage.LoggingIn);
        LoadingAnalyticsEvent("login_start");
        GameClient.enableErrorHandling = false;
        GameClient.Login();
        progress = 0;
        // After a refused login the lobby is already waiting, so only the login itself is left to
        // follow.
        var resourceLoaded = sceneLoadAsync is not null;
        return resourceLoaded ? FollowLogin() : InTurn(Game_New_Load_FirstTimeOnly, Game_Init_Load, _LoadScene, FollowLogin);
    }

    private IEnumerable<Wait> FollowLogin()
    {
        var progressBase = progress;
        stateDesc = StateText("UserLogin");
        while (!GameClient.isLoginOK && !GameClient.isLoginError)
        {
            // From a base of 0.4, a login half done shows 0.4 + 0.6 * 0.5 = 0.7; the clamp keeps
            // the bar from passing 1 or falling below the base.
            progress = progressBase + (1 - progressBase) * Math.Clamp(GameClient.loginProgress, 0, 1);
            yield return Wait.frame;
        }
        progress = 1;
        if (GameClient.isLoginOK)
        {
            EnterLobby();
            yield break;
        }
        LoadingAnalyticsEvent("login_error");
        stateDesc = Red(GameClient.errorMsg);
        KestLog.Debug($"Login fail (user erorr) :{GameClient.errorRspCode}");
        GameClient.Close();
        yield return Wait.RealSeconds(refusalSeconds);
    }

    private void EnterLobby()
    {
        // Cleared only on a successful login, so an installation counts as new until then.
        newInstall.value = false;
        LoadingAnalyticsEvent("login_ok");
        KestAppTool.AnalyticsEvent(KestAnalyticsServerInterface.Event_Login);
        enterTutorial = !QXWorldData.userState.HasTutorial(TutorialStateName.Tutorial1);
        if (user.isNormalUser) KestAppTool.AnalyticsEvent("UserLogin", LoginParameters(QXWorldData.user));
        LogStep("UserLogin");
        KestLog.Debug($"SceneActivation :{Time.frame}");
        sceneLoadAsync!.allowActivation = true;
        state = State_OK;
        gameInitAndLoginOK = true;
    }

    private static KestAnalyticsParameter[] LoginParameters(DataUserAuth role) =>
    [
        new("gid", user.gid),
        new("userId", user.id),
        new("userAgentId", user.userAgentId),
        new("socialPlatformType", user.socialPlatformType),
        new("socialPlatformId", user.socialPlatformId),
        new("userName", role.nickName),
        new("userLevel", QXWorldData.playerBase.level),
        new("vipLevel", QXWorldData.topUp.vipLevel),
        new("serverId", role.serverEntryId),
        new("serverName", role.serverEntryName),
        new("createTimestamp", role.createTime.ToTimestamp()),
        new("isNew", role.isNew ? 1 : 0),
        new("isEnter", 1),
    ];
}
