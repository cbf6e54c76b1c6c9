namespace Game;

/// <content>The login agents of the channel, and the ways of signing in that it offers.</content>
public static partial class KestAppTool
{
    /// <summary>Null until <see cref="UserAgentInit"/>.</summary>
    public static List<IKestUserAgent>? userAgentList { get; private set; }

    /// <summary>The agent in use; null while the player has an account of the game's own.</summary>
    public static IKestUserAgent? userAgent { get; set; }

    public static bool isUserAgentEnable => userAgent is not null;
    public static string userAgentPlatformName => userAgent?.platformName ?? "";
    public static string userAgentId => userAgent?.userAgentId ?? "";
    public static string userAgentNickname => userAgent?.userProfile?.nickname ?? "";
    public static string userAgentAvatar => userAgent?.userProfile?.avatar ?? "";

    public static bool userAgentModeIsOwnAccountOnly => userAgentMode == "OwnAccountOnly";
    public static bool userAgentModeIsExclusiveAnget => userAgentMode == "ExclusiveAnget" && userAgentList is [_, ..];
    public static bool userAgentModeIsAggregate => userAgentMode is "Aggregate" or "";

    private static string userAgentMode => GetAppConfig("UserAgentMode");

    /// <summary>Gives all agents these callbacks; none is in use afterwards.</summary>
    public static void UserAgentInit(UserAgentLoginSuccDelegate? onLoginSucc, UserAgentLoginFailDelegate? onLoginFail,
        UserAgentLoginFailDelegate? onLoginFailNotice, UserAgentLoginCancelDelegate? onLoginCancel, UserAgentLogoutDelegate? onLogout)
    {
        userAgentList ??= KestChlFactory.CreateUserAgent(cfg, GetAppConfig("DisableUserAgent").Split(','));
        for (var i = 0; i < userAgentList.Count; i++)
            userAgentList[i].Init(cfg, i, new KestUserAgentInitParams
            {
                onLoginSucc = onLoginSucc,
                onLoginFail = onLoginFail,
                onLoginFailNotice = onLoginFailNotice,
                onLoginCancel = onLoginCancel,
                onLogout = onLogout,
            });
        userAgent = null;
    }

    public static void UserAgentUseDefault() => userAgent = userAgentList?.FirstOrDefault();
    public static void UserAgentUse(string platformName) => userAgent = userAgentList?.Find(agent => agent.platformName == platformName);
    public static void UserAgentDisable() => userAgent = null;
}
