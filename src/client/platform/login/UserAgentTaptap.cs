/*
 * Connects the game's login callbacks with TaptapSDK. Init checks the channel's parameters and
 * starts the service, and obstacle records whether that worked; Login and Logout reach the service
 * only while it is null. TaptapSDK answers through the MsgLogin methods, which pass the outcome to
 * the callbacks that the base class stored in Init.
 */
namespace Game;

/// <summary>Logs in through the game platform's service on a phone.</summary>
public sealed class UserAgentTaptap : KestUserAgentBase
{
    private readonly KestUserAgentAdvanceUserProfile _userProfile = new();
    private string _platformName = "Taptap";
    private string _userAgentId = "";

    /// <summary>Why nobody can log in; null once the service has started.</summary>
    private string? obstacle = "the login service has not been started";

    public override string platformName => _platformName;
    public override KestUserAgentAdvanceUserProfile userProfile => _userProfile;
    public override string userAgentId => _userAgentId;

    /// <summary>A channel that lacks one of the three parameters of the service throws.</summary>
    public override void Init(KestChlCfg cfg, int index, KestUserAgentInitParams initParams)
    {
        base.Init(cfg, index, initParams);
        var parameters = cfg.userAgentParamsList[index];
        // Optional, unlike the three below. KestAppTool.UserAgentUse finds the agent by this name,
        // so it has to match what callers pass there.
        _platformName = parameters.GetValueOrDefault("platformName", _platformName);
        var clientId = Required("clientId");
        var clientToken = Required("clientToken");
        var serverUrl = Required("serverUrl");
        // Checked after the parameters, so a channel that lacks one throws on every device, not
        // just on phones.
        if (!Phone.side.isMobile)
        {
            EngineLog.Info("UserAgentTaptap.Init: skip when not mobile-platform");
            obstacle = KestLocalization.GetUI("Platform", "OnlyOnPhones");
            return;
        }
        // Has to come before any login, because TaptapSDK.Login returns without an outcome when
        // there is no instance.
        TaptapSDK.FindOrCreate(this);
        obstacle = TaptapSDK.Init(clientId, clientToken, serverUrl);

        string Required(string name) =>
            parameters.GetValueOrDefault(name) ?? throw new InvalidDataException($"ChannelConfig: UserAgentTaptap lacks \"{name}\"");
    }

    public override void Login(string lastLoginId)
    {
        if (obstacle is null) TaptapSDK.Login();
        else MsgLoginFailure(obstacle);
    }

    public override void Logout()
    {
        if (obstacle is null) TaptapSDK.Logout();
        // Told at once and in every case: TaptapSDK.Logout reports nothing back and only logs an
        // error.
        MsgLogout();
    }

    public void MsgLoginSuccess(string userAgetnId, string nickname, string avatar, string token)
    {
        EngineLog.Info($"UserAgentTaptap.MsgLoginSuccess: userAgentId={userAgetnId}, nickname={nickname}, avatar={avatar}");
        // Profile and id are filled in before the callback, so that a receiver reading them
        // through KestAppTool finds the new player.
        _userProfile.nickname = nickname;
        _userProfile.avatar = avatar;
        _userAgentId = userAgetnId;
        callbacks.onLoginSucc?.Invoke(userAgetnId, token);
    }

    public void MsgLoginCancel()
    {
        EngineLog.Info("UserAgentTaptap.MsgLoginCancel");
        callbacks.onLoginCancel?.Invoke();
    }

    /// <summary>
    /// Shows the message to the player as well as reporting it, which a cancel doesn't do.
    /// </summary>
    public void MsgLoginFailure(string msg)
    {
        EngineLog.Info($"UserAgentTaptap.MsgLoginFailure: msg={msg}");
        KestAppTool.SystemUtilsShowMessage($"登录失败：{msg}");
        callbacks.onLoginFail?.Invoke(msg);
    }

    public void MsgLogout() => callbacks.onLogout?.Invoke();
}
