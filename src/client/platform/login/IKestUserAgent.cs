namespace Game;

/// <summary>The bridge to the login of a game platform, a "user agent".</summary>
public interface IKestUserAgent : IKestBridge
{
    string platformName { get; }
    KestUserAgentAdvanceUserProfile? userProfile { get; }

    /// <summary>The player's id at the platform; empty before a login.</summary>
    string userAgentId { get; }

    /// <summary>The index is the bridge's place among those of the channel.</summary>
    void Init(KestChlCfg cfg, int index, KestUserAgentInitParams initParams);

    void Login(string lastLoginId);
    void Logout();

    /// <summary>True when the platform has taken over ending the game.</summary>
    bool Exit();
}

/// <summary>How a game platform shows its player.</summary>
public class KestUserAgentAdvanceUserProfile
{
    public string nickname = "";
    public string avatar = "";
}
