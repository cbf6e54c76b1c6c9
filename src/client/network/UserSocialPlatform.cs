namespace Game;

/// <summary>Signs in with, or binds to the account, the player whom the device's social platform knows.</summary>
public static class UserSocialPlatform
{
    public const string serviceClass = "Social";

    /// <summary>The player as the platform knows him.</summary>
    public sealed record Player(string id, string userName, bool underage);

    static UserSocialPlatform() => Engine.OnReset(() => (socialPlatformEnable, socialPlatformType) = (true, ""));

    /// <summary>The sign-in screens offer it.</summary>
    public static bool socialPlatformEnable { get; set; } = true;

    public static string socialPlatformType { get; set; } = "";

    public static string displayName => socialPlatformType == "" ? "" : KestLocalization.Get("SocoalPlatformType", socialPlatformType);

    public static void SignIn(Action? onSucc, Action<int>? onFail) => Authenticate(onFail, player =>
        UserGlobalServer.SocialPlatformSignIn(socialPlatformType, player.id)
            .AddRspSucc(_ => onSucc?.Invoke())
            .AddRspFail(request => Failed(nameof(SignIn), request, onFail)));

    /// <summary>The first callback gets the player's id and name at the platform.</summary>
    public static void Bind(Action<string, string>? onSucc, Action<int>? onFail) => Authenticate(onFail, player =>
        UserGlobalServer.Bind(socialPlatformType, player.id)
            .AddRspSucc(_ => onSucc?.Invoke(player.id, player.userName))
            .AddRspFail(request => Failed(nameof(Bind), request, onFail)));

    /// <summary>Tells whether the platform's player is the one who is bound to the account.</summary>
    public static void BindQuery(Action<string>? onCurrent, Action? onOther, Action<int>? onFail) => Authenticate(onFail, player =>
    {
        if (DataUser.instance?.socialPlatformBindUserId == player.id) onCurrent?.Invoke(player.userName);
        else onOther?.Invoke();
    });

    private static void Authenticate(Action<int>? onFail, Action<Player> next)
    {
        Action<Player?> answer = player =>
        {
            if (player is null)
            {
                KestLog.Info("Authentication failed");
                onFail?.Invoke(RspCodeBasic.SocialPlatformAuthFail);
                return;
            }
            KestLog.Info($"Authentication successful: Username: {player.userName}\nUser ID: {player.id}\nIsUnderage: {player.underage}");
            next(player);
        };
        if (Phone.ErrorOf(serviceClass, "authenticate", answer) is not null) answer(null);
    }

    private static void Failed(string operation, IKestRequest request, Action<int>? onFail)
    {
        KestLog.Info($"UserSocialPlatform.{operation} failed:{request}");
        onFail?.Invoke(request.rspCode);
    }
}
