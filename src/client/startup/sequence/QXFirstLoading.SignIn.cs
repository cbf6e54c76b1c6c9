using static Game.QXFirstLoadingState;

namespace Game;

/// <content>Signs the player in: with the saved account, through the panels, or through a game platform's agent.</content>
public sealed partial class QXFirstLoading
{
    /// <summary>How long the reason of a refusal stays on the screen.</summary>
    private const float refusalSeconds = 3;

    /// <summary>Null for an account of the game's own, empty for the channel's first agent.</summary>
    private string? userAgentPlatformName;

    private static DataUser user => DataUser.instance!;

    private static void SignEvent(string title) => KestLogEvent.Event("UserSign", title, "");

    private IEnumerable<Wait> LoadAccount()
    {
        state = State_UserSignAuto;
        ClearProgress();
        DataUser.LoadLocalData();
        if (DataUser.damagedFile is not { } file) yield break;
        var message = KestLocalization.FormatUIType("InitUI", "DamagedAccount", file);
        var box = KestModalDialogManager.ShowWindow_MessageBoxOK()!.ShowMsgWithText(message);
        yield return Wait.Until(() => !KestModalDialogManager.IsWindowInShown(box));
        DataUser.damagedFile = null;
    }

    private IEnumerable<Wait> SignIn()
    {
        UserAgentTool.Reset();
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
        if (user.gid == "") return AskForAccountOrAgent();
        if (!user.useUserAgentLogin) return SignInAgain();
        userAgentPlatformName = user.userAgentPlatformName;
        return [];
    }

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
        if (userAggregateSignInPanel.result is { userAgentSelected: true } choice) userAgentPlatformName = choice.userAgentPlatformName;
    }

    private IEnumerable<Wait> SignInAgain()
    {
        var request = UserGlobalServer.SaveSignIn();
        yield return Wait.For(request);
        if (request.isRspOK) yield break;
        var message = RedReason(request.rspCode);
        if (!RspCode.IsUserError(request.rspCode))
        {
            Stop(message);
            ResetFirstLoading("SignIn", RspCodeBasic.GetMsg(request.rspCode));
            yield break;
        }
        KestLog.Debug($"SaveSignIn fail (user error) :{request.rspCode}");
        if (request.rspCode == RspCode.UserError_DeviceIdUnmatch && Device.damagedId is { } file) DataUser.SetAside(file);
        foreach (var wait in ForgetAccount(message, refusalSeconds)) yield return wait;
    }

    private IEnumerable<Wait> SignInWithAgent()
    {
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
        var code = KestAppTool.isUserAgentEnable ? UserAgentTool.userAgentSignRspCode : RspCode.UserError_UserAgentSDKCallFail;
        foreach (var wait in ForgetAccount(RedReason(code), refusalSeconds)) yield return wait;
    }

    private void UseAgent()
    {
        if (userAgentPlatformName is null) KestAppTool.UserAgentDisable();
        else if (userAgentPlatformName == "") KestAppTool.UserAgentUseDefault();
        else KestAppTool.UserAgentUse(userAgentPlatformName);
        if (KestAppTool.isUserAgentEnable && KestAppTool.userAgentPlatformName != user.userAgentPlatformName)
            user.userAgentId = user.userAgentPlatformName = "";
    }

    private IEnumerable<Wait> FinishSignIn()
    {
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
        MainServerList.LoadUserData();
        SimpleAntiAddictionTool.Login();
        yield return Wait.Until(() => !SimpleAntiAddictionTool.isOpen || SimpleAntiAddictionTool.isRealnameAuthenticateSucc);
    }

    /// <summary>Shows why the sign-in has failed; the next pass then asks the player.</summary>
    private IEnumerable<Wait> ForgetAccount(string reason, float seconds)
    {
        stateDesc = reason;
        yield return Wait.RealSeconds(seconds);
        SignEvent("DeleteLocalData and try again");
        user.DeleteLocalData();
        startsOver = true;
    }
}
