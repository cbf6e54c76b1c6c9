namespace Game;

/// <summary>The login bridge without a platform: it reports a test account at once, which a server accepts only when told to.</summary>
public class KestUserAgentBase : IKestUserAgent
{
    private const string defaultTestAccountId = "pxjwolkm391712";
    private const string defaultTestToken = "507319";

    private string testAccountId = "";
    private string testToken = "";

    public virtual bool isInitOK => true;
    public virtual string platformName => nameof(KestUserAgentBase);
    public virtual KestUserAgentAdvanceUserProfile? userProfile => null;
    public virtual string userAgentId => "";

    protected KestUserAgentInitParams callbacks { get; private set; } = new();

    public virtual void Init(KestChlCfg cfg, int index, KestUserAgentInitParams initParams)
    {
        callbacks = initParams;
        testAccountId = cfg.userAgentParamsList[index].GetValueOrDefault("testAccountId", defaultTestAccountId);
        testToken = cfg.userAgentParamsList[index].GetValueOrDefault("testToken", defaultTestToken);
    }

    public virtual void Login(string lastLoginId) => callbacks.onLoginSucc?.Invoke(testAccountId, testToken);

    /// <summary>There is nobody to tell, but the game waits to hear that it is done.</summary>
    public virtual void Logout() => callbacks.onLogout?.Invoke();

    public virtual void Free() { }

    public virtual bool Exit()
    {
        Engine.Quit();
        KestLog.Info("KestUserAgentBase close application");
        return true;
    }
}
