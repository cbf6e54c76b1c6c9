/*
 * Carries the account from local data to a running game. LoadAccount reads it, SignIn either signs
 * in an own account or leaves an agent's name in userAgentPlatformName, SignInWithAgent acts on
 * that name, and FinishSignIn checks user.signInSucc before the servers are asked for roles.
 * ChooseServer and ChooseRole then set serverEntry and user.id for the connection and the login.
 * Refusals usually go through ForgetAccount, which deletes the local account and sets startsOver,
 * while other failures go through Stop and a reset dialog that leaves the account alone.
 */
using static Game.QXFirstLoadingState;

namespace Game;

/// <content>
/// Signs the player in, lets him choose his server and his role, and logs in while the game loads; then hands over to the lobby.
/// </content>
public sealed partial class QXFirstLoading
{
    /// <summary>How long the reason of a refusal stays on the screen.</summary>
    private const float refusalSeconds = 3;

    private const string newRole = "__new__";
    private const float connectSeconds = 30;
    private const float secondsPerDot = 0.333f;

    /// <summary>Null for an account of the game's own, empty for the channel's first agent.</summary>
    private string? userAgentPlatformName;

    private ServerEntryInfo serverEntry = null!;
    private bool _connectError;

    private static DataUser user => DataUser.instance!;

    private static void SignEvent(string title) => KestLogEvent.Event("UserSign", title, "");

    private IEnumerable<Wait> LoadAccount()
    {
        state = State_UserSignAuto;
        ClearProgress();
        DataUser.LoadLocalData();
        // Waits for the player only if a file was damaged; the mark is cleared after he closes the
        // box, so he is told once.
        if (DataUser.damagedFile is not { } file) yield break;
        var message = KestLocalization.FormatUIType("InitUI", "DamagedAccount", file);
        var box = KestModalDialogManager.ShowWindow_MessageBoxOK()!.ShowMsgWithText(message);
        yield return Wait.Until(() => !KestModalDialogManager.IsWindowInShown(box));
        DataUser.damagedFile = null;
    }

    /// <summary>
    /// Not an iterator: the choice of mode is made when the stage is called, and an empty result
    /// means that there is nothing to wait for, because SignInWithAgent does the work.
    /// </summary>
    private IEnumerable<Wait> SignIn()
    {
        UserAgentTool.Reset();
        // Forgets an agent chosen in an earlier pass; null makes SignInWithAgent stop after
        // disabling agents.
        userAgentPlatformName = null;
        if (KestAppTool.userAgentModeIsOwnAccountOnly || ClientDebugManager.disableUserAgent)
        {
            SignEvent("OwnAccountOnly-OldMode sign");
            return user.gid == "" ? Ask(userSignInPanel.Show) : SignInAgain();
        }
        if (KestAppTool.userAgentModeIsExclusiveAnget)
        {
            SignEvent("xclusiveAnget-Mode  sign");
            userAgentPlatformName = "";
            return [];
        }
        SignEvent("Aggregate-Mode sign");
        // An empty gid means no stored account, so the player is asked; a stored one is used again
        // by the way it was made, directly or through its agent.
        if (user.gid == "") return AskForAccountOrAgent();
        if (!user.useUserAgentLogin) return SignInAgain();
        userAgentPlatformName = user.userAgentPlatformName;
        return [];
    }

    /// <summary>
    /// Takes a function rather than an awaitable, so that the panel opens only after the state is
    /// set and a frame has passed.
    /// </summary>
    private IEnumerable<Wait> Ask(Func<IAwaitable> showPanel, int stage = State_UserSignInput)
    {
        state = stage;
        yield return Wait.frame;
        ShowBackgroundStage(BackgroundStage.Asking);
        yield return Wait.For(showPanel());
    }

    private IEnumerable<Wait> AskForAccountOrAgent()
    {
        foreach (var wait in Ask(() => userAggregateSignInPanel.Show(newInstall))) yield return wait;
        // Any other result leaves the name null, which stands for an own account.
        if (userAggregateSignInPanel.result is { userAgentSelected: true } choice) userAgentPlatformName = choice.userAgentPlatformName;
    }

    /// <summary>
    /// Renews the sign-in of the stored account. Only a user error may cost the player his account;
    /// any other failure keeps it and offers a new start.
    /// </summary>
    private IEnumerable<Wait> SignInAgain()
    {
        stateDesc = StateText("Connecting");
        var request = UserGlobalServer.SaveSignIn();
        yield return Wait.For(request);
        stateDesc = "";
        if (request.isRspOK) yield break;
        if (RspCode.IsUserError(request.rspCode))
            foreach (var wait in TakeRefusal(request.rspCode)) yield return wait;
        else KeepAccount(request.rspCode);
    }

    /// <summary>
    /// Chooses what a refusal does. With a damaged device id on record, that file is set aside and
    /// the account forgotten; a guest refused for a missing user or an unmatched device is asked
    /// first; everyone else loses the local account after the reason has been shown.
    /// </summary>
    private IEnumerable<Wait> TakeRefusal(int rspCode)
    {
        KestLog.Debug($"SaveSignIn fail (user error) :{rspCode}");
        // In the second condition the "or" joins the two codes inside the pattern, so isGuest is
        // required for both.
        if (rspCode == RspCode.UserError_DeviceIdUnmatch && Device.damagedId is { } file) DataUser.SetAside(file);
        else if (user.isGuest && rspCode is RspCode.UserError_NoUser or RspCode.UserError_DeviceIdUnmatch) return TakeGuestsDecision(rspCode);
        return ForgetAccount(RedReason(rspCode), refusalSeconds);
    }

    /// <summary>Nobody gets back to a guest's role without his record, and the files that are missing may come back.</summary>
    private IEnumerable<Wait> TakeGuestsDecision(int rspCode)
    {
        // A running server would write over the files that the player puts back.
        EntryAddress.EndOwnServer();
        var question = AskBeforeForgetting(rspCode);
        yield return Wait.Until(() => !KestModalDialogManager.IsWindowInShown(question));
        // Only an explicit Yes deletes the account; any other exit code keeps it.
        if (question.exitCode != ModalDialogExitCode.Yes)
        {
            KeepAccount(rspCode);
            yield break;
        }
        foreach (var wait in ForgetAccount(RedReason(rspCode), refusalSeconds)) yield return wait;
        // Only a new start begins another server.
        Stop("");
        ScreenLoading.GotoFirstLoading(async: false);
    }

    private static KestMessageBox AskBeforeForgetting(int rspCode) =>
        ShowBox("MessageBoxFirstLoadingYesNo")
            .ShowMsgWithText(KestLocalization.FormatUIType("InitUI", "RefusedGuest", RspCodeBasic.GetMsg(rspCode)))
            .ShowYes("Forget")
            .ShowNo("Keep");

    /// <summary>
    /// Leaves the local data untouched, so the next start can try the same account again.
    /// </summary>
    private static void KeepAccount(int rspCode)
    {
        Stop(RedReason(rspCode));
        ResetFirstLoading("SignIn", RspCodeBasic.GetMsg(rspCode));
    }

    private IEnumerable<Wait> SignInWithAgent()
    {
        // Runs for null too, because an own account needs the agents disabled.
        UseAgent();
        if (userAgentPlatformName is null) yield break;
        state = State_UserSignInput;
        SignEvent($"userAgent sign in. platform={userAgentPlatformName}, QXFirstLoadingState.state={state}");
        UserAgentTool.Login(user.userAgentId);
        SignEvent("userAgent: login wait ....");
        // An agent that the channel no longer has would never answer.
        yield return Wait.Until(() => UserAgentTool.isUserAgentLoginCallComplete || !KestAppTool.isUserAgentEnable);
        SignEvent($"userAgent: login wait ok! {UserAgentTool.stateDebugMessage}");
        if (UserAgentTool.isUserAgentLogin) yield break;
        var failure = $"userAgent: signIn fail (user error). {UserAgentTool.stateDebugMessage}";
        KestLog.Error(failure);
        SignEvent(failure);
        // If the agent was gone when the wait ended, the code for a failed call is shown instead
        // of the agent's own.
        var code = KestAppTool.isUserAgentEnable ? UserAgentTool.userAgentSignRspCode : RspCode.UserError_UserAgentSDKCallFail;
        foreach (var wait in ForgetAccount(RedReason(code), refusalSeconds)) yield return wait;
    }

    private void UseAgent()
    {
        if (userAgentPlatformName is null) KestAppTool.UserAgentDisable();
        else if (userAgentPlatformName == "") KestAppTool.UserAgentUseDefault();
        else KestAppTool.UserAgentUse(userAgentPlatformName);
        // Compared after the switch, since choosing the default agent gives no name to compare
        // beforehand. An id belongs to one agent: with an account stored for agent A and B chosen,
        // both fields become empty and Login gets an empty id.
        if (KestAppTool.isUserAgentEnable && KestAppTool.userAgentPlatformName != user.userAgentPlatformName)
            user.userAgentId = user.userAgentPlatformName = "";
    }

    private IEnumerable<Wait> FinishSignIn()
    {
        // Catches own accounts and agents alike, so nothing below runs without a successful
        // sign-in.
        if (!user.signInSucc)
        {
            const string failure = "signIn fail (user error) : DataUser.instance.signInSucc == false";
            KestLog.Info(failure);
            SignEvent(failure);
            foreach (var wait in ForgetAccount(ErrorText("UserSignIn"), seconds: 1)) yield return wait;
            yield break;
        }
        SignEvent("singIn ok");
        LoadingAnalyticsEvent("signin_ok");
        // Starts the role requests that ChooseRole waits for later.
        MainServerList.LoadUserData();
        SimpleAntiAddictionTool.Login();
        // Has no time limit: while the check is open, the start goes on only after the player's
        // real name is confirmed.
        yield return Wait.Until(() => !SimpleAntiAddictionTool.isOpen || SimpleAntiAddictionTool.isRealnameAuthenticateSucc);
    }

    /// <summary>Shows why the sign-in has failed; the next pass then asks the player.</summary>
    private IEnumerable<Wait> ForgetAccount(string reason, float seconds)
    {
        stateDesc = reason;
        yield return Wait.RealSeconds(seconds);
        SignEvent("DeleteLocalData and try again");
        // Deleted only after the wait, and before startsOver asks for another pass, which then
        // finds no stored account.
        user.DeleteLocalData();
        startsOver = true;
    }

    private IEnumerable<Wait> ChooseServer()
    {
        // Passes the waits on itself, because the code below needs the panel's result.
        foreach (var wait in Ask(() => serverSelectPanel.Show(entryInfo, user.lastLoginEntryId), State_ServerSelect)) yield return wait;
        if (!serverSelectPanel.result.isSignOut)
        {
            serverEntry = MainServerList.FindServerEntry(serverSelectPanel.result.serverEntryId)!;
            yield break;
        }
        var isLoggedOut = false;
        UserAgentTool.Logout(() => isLoggedOut = true);
        yield return Wait.Until(() => isLoggedOut);
        user.SignOutClear();
        SimpleAntiAddictionTool.Logout();
        startsOver = true;
    }

    private IEnumerable<Wait> ChooseRole()
    {
        watchStep.Restart();
        var server = serverEntry.server;
        // The sign-in has asked only the servers whose main entry is known to be open.
        if (server is { mainEntry: not { isValid: true } }) server.LoadUserData();
        stateDesc = StateText("Connecting");
        yield return Wait.Until(() => server is null || server.isUserDataLoaded || server.isUserDataLoadFinalFail);
        stateDesc = "";
        // Matches a null server as well as one whose data never came.
        if (server is not { isUserDataLoaded: true })
        {
            StopAndOfferReset("UserListGet", "UserListGet");
            yield break;
        }
        DataUser.Apply(serverEntry);
        var role = PickRole(server);
        yield return Wait.For(role);
        user.id = role.userId;
        ClientDebugManager.EnableDebugModeLockPanel(false);
    }

    private UserSelectResult PickRole(ServerInfo server)
    {
        if (user.super) return QXFirstLoadingUserSelectSuperMsgBox.ShowWindow(serverEntry);
        if (user.robot) return QXFirstLoadingUserSelectRobotMsgBox.ShowWindow(serverEntry);
        if (server.users.Count > 1) return QXFirstLoadingUserSelectMsgBox.ShowWindow(serverEntry);
        // One role is taken as it is, none gives newRole; isDone is already true, so ChooseRole
        // goes on without asking.
        return new UserSelectResult { userId = server.users is [var only] ? only.id : newRole, isDone = true };
    }

    public void OnSocketError() => _connectError = true;

    private IEnumerable<Wait> MainServerConnect()
    {
        LoadingAnalyticsEvent("mainServerConnect");
        GameSetup.Connect(serverEntry.server!.mainURL);
        _connectError = false;
        progress = noProgress;
        GameClient.IOClient.onError += OnSocketError;
        for (var timer = 0f; !GameClient.isConnectionOK && !_connectError && timer <= connectSeconds; timer += Time.unscaledStep)
        {
            // At 0.5 seconds the index is (int)(0.5 / 0.333) = 1; the remainder wraps it round the
            // end of dots.
            stateDesc = StateText("Connecting") + dots[(int)(timer / secondsPerDot) % dots.Length];
            yield return Wait.frame;
        }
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
        // Sent before the loading stages are returned, so the server can work while the client
        // loads.
        GameClient.Login();
        progress = 0;
        var resourceLoaded = sceneLoadAsync is not null;
        return resourceLoaded ? FollowLogin() : InTurn(Game_New_Load_FirstTimeOnly, Game_Init_Load, _LoadScene, FollowLogin);
    }

    private IEnumerable<Wait> FollowLogin()
    {
        // Read once, after the loading stages; it is 0 if they were skipped, so that the login
        // then fills the whole bar.
        var progressBase = progress;
        stateDesc = StateText("UserLogin");
        while (!GameClient.isLoginOK && !GameClient.isLoginError)
        {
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
        // No login succeeds where the role's saves can't be written, as after a start as root.
        GameFolders.CheckWritable(KestSavingFile.savePath);
        yield return Wait.RealSeconds(refusalSeconds);
    }

    private void EnterLobby()
    {
        newInstall.value = false;
        LoadingAnalyticsEvent("login_ok");
        KestAppTool.AnalyticsEvent(KestAnalyticsServerInterface.Event_Login);
        enterTutorial = !QXWorldData.userState.HasTutorial(TutorialStateName.Tutorial1);
        if (user.isNormalUser) KestAppTool.AnalyticsEvent("UserLogin", LoginParameters(QXWorldData.user));
        LogStep("UserLogin");
        KestLog.Debug($"SceneActivation :{Time.frame}");
        // Not null here, as either _LoadScene has just run or LogIn found the load of an earlier
        // pass.
        sceneLoadAsync!.allowActivation = true;
        state = State_OK;
        gameInitAndLoginOK = true;
    }

    /// <summary>
    /// Joins two sources: the account comes from user, while the role's name, level and server come
    /// from the game data that the login has brought, so this can't be built earlier.
    /// </summary>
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
