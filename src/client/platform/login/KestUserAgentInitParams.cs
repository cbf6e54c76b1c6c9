namespace Game;

/// <summary>The platform vouches for a player; the token is for the account service.</summary>
public delegate void UserAgentLoginSuccDelegate(string userAgentId, string token);

/// <summary>The platform's login went wrong.</summary>
public delegate void UserAgentLoginFailDelegate(string error);

/// <summary>The player has left the platform's login.</summary>
public delegate void UserAgentLoginCancelDelegate();

/// <summary>The player is no longer logged in at the platform.</summary>
public delegate void UserAgentLogoutDelegate();

/// <summary>Where a login bridge tells how logins end.</summary>
public class KestUserAgentInitParams
{
    public UserAgentLoginSuccDelegate? onLoginSucc;
    public UserAgentLoginFailDelegate? onLoginFail;
    public UserAgentLoginCancelDelegate? onLoginCancel;

    /// <summary>Something went wrong, but the platform lets the player try again.</summary>
    public UserAgentLoginFailDelegate? onLoginFailNotice;

    public UserAgentLogoutDelegate? onLogout;
}
