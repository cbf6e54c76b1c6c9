/*
 * Runs the login as a routine that asks the device for an account and leaves the outcome in
 * fields, from which OnStep passes it to the UserAgentTaptap. One static instance carries this
 * state, and FindOrCreate must have made it before Login, which otherwise does nothing. The
 * routine first asks for an account already signed in and shows the login screen only when there
 * is none. The scene object is switched on for a login and off again once its outcome is read.
 */
namespace Game;

/// <summary>Drives the game platform's login on the device's side, and reports each outcome once, in a frame step.</summary>
public sealed class TaptapSDK : Component
{
    public const string sdkClass = "com.tarnwick.lib.login.LoginSdk";

    /// <summary>How far a login has come.</summary>
    public enum LoginState
    {
        /// <summary>
        /// A login goes from NoStart to Waiting, then to one of the last three; OnStep reads that
        /// outcome and returns to NoStart.
        /// </summary>
        NoStart, Waiting, Success, Failure, Cancel,
    }

    /// <summary>A player as the platform knows him, with the three parts of his access token.</summary>
    public sealed record Account(string unionId, string openId, string name, string avatar, string keyId, string tokenType, string macKey);

    private static TaptapSDK? instance;

    private UserAgentTaptap userAgent = null!;
    private LoginState _loginState;
    /// <summary>
    /// Written for a failure and a cancel, but passed on only for a failure.
    /// </summary>
    private string _errMsg = "";
    private Account? account;

    public static string userObjectId => instance.Living()?.account?.unionId ?? "";
    public static string userNickname => instance.Living()?.account?.name ?? "";
    public static string userAvatar => instance.Living()?.account?.avatar ?? "";

    public static TaptapSDK FindOrCreate(UserAgentTaptap userAgent)
    {
        if (instance == null) instance = Phone.Receiver<TaptapSDK>(nameof(TaptapSDK));
        instance.userAgent = userAgent;
        return instance;
    }

    /// <summary>Starts the service; gives the text of its error, or null when it went well.</summary>
    public static string? Init(string clientId, string clientToken, string serverUrl)
    {
        EngineLog.Info($"TaptapSDK.Init: clientId={clientId}");
        var options = new Json
        {
            { "clientId", clientId }, { "clientToken", clientToken }, { "region", "CN" }, { "language", "zh-Hans" }, { "log", false },
        };
        return Phone.ErrorOf(sdkClass, "init", options);
    }

    public static void Login()
    {
        if (instance == null) return;
        // OnStep switches the object off after each outcome, so every login has to switch it on
        // again before its routine starts.
        instance.sceneObject.SetActive(true);
        instance.StartRoutine(instance.RunLogin());
    }

    public static void Logout()
    {
        EngineLog.Info("TaptapSDK.Logout: 退出登录");
        if (Phone.ErrorOf(sdkClass, "logout") is { } error) EngineLog.Warning($"TaptapSDK.Logout: {error}");
    }

    protected override void OnStep()
    {
        var outcome = _loginState;
        if (outcome is LoginState.NoStart or LoginState.Waiting) return;
        // Switched off first, since a callback may begin the next login.
        _loginState = LoginState.NoStart;
        sceneObject.SetActive(false);
        // Success is set only after Take has stored an account, so account can't be null in the
        // last branch. The token joins its parts with "#": "k", "mac" and "m" become "k#mac#m".
        if (outcome == LoginState.Cancel) userAgent.MsgLoginCancel();
        else if (outcome == LoginState.Failure) userAgent.MsgLoginFailure(_errMsg);
        else userAgent.MsgLoginSuccess(userObjectId, userNickname, userAvatar, $"{account!.keyId}#{account.tokenType}#{account.macKey}");
    }

    private IEnumerator<Wait> RunLogin()
    {
        _loginState = LoginState.Waiting;
        var known = AskAccount("getCurrentAccount");
        yield return Wait.Until(() => known.IsCompleted);
        // Only a successful answer of null means that nobody is signed in. An account found ends
        // the login here as a success, and an error ends it as a failure, both without the login
        // screen.
        if (known is not { IsCompletedSuccessfully: true, Result: null })
        {
            Take(known, "TaptapSDK: 已登录，");
            yield break;
        }
        EngineLog.Info("TaptapSDK.Login: 当前未登录，显示登录界面");
        var signedIn = AskAccount("login", "public_profile");
        yield return Wait.Until(() => signedIn.IsCompleted);
        Take(signedIn, "TaptapSDK.Login: 登录成功，");
    }

    private static Task<Account?> AskAccount(string method, params object?[] arguments)
    {
        // An exception thrown by the call itself becomes a failed task, so Take handles it just
        // like an error that the task reports later.
        try
        {
            return Phone.Ask<Task<Account?>>(sdkClass, method, arguments);
        }
        catch (Exception error)
        {
            return Task.FromException<Account?>(error);
        }
    }

    /// <summary>
    /// Turns a finished task into an outcome: an account is a success and an exception a failure.
    /// What remains, a cancelled task or a null account from the login screen, counts as a cancel
    /// by the player.
    /// </summary>
    private void Take(Task<Account?> answer, string successLine)
    {
        if (answer is { IsCompletedSuccessfully: true, Result: { } found })
        {
            EngineLog.Info($"{successLine}uniontId={found.unionId}, openid={found.openId}");
            account = found;
            _loginState = LoginState.Success;
        }
        else if (answer.Exception?.InnerException is { } error)
        {
            EngineLog.Info($"TaptapSDK: 登录失败，出现异常：{error}");
            (_loginState, _errMsg) = (LoginState.Failure, error.Message);
        }
        else
        {
            EngineLog.Info("TaptapSDK: 用户取消登录");
            (_loginState, _errMsg) = (LoginState.Cancel, "登录取消");
        }
    }
}
