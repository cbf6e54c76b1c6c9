namespace Game;

/// <summary>The connection to the game's server and what goes wrong with it.</summary>
public static class GameClient
{
    static GameClient() => Engine.OnReset(() =>
    {
        onGameRecalc = null;
        onUserSignOut = null;
        onBeforeQuitClose = null;
    });

    public static bool isLoginOK => QXWorldData.isDataOK;

    /// <summary>
    /// The errors after which it signs in again by itself, and those that lead back to the first menu; each scene says them.
    /// </summary>
    public static List<int> autoReloginAllowRspCode { get; set; } = [];

    public static List<int> returnToFirstMenuRspCode { get; set; } = [];
    public static float autoReloginTime { get; set; }

    /// <summary>Lets the scene work out anew what it shows, after each login; false when that fails.</summary>
    public static Func<string, bool>? onGameRecalc { get; private set; }

    public static Action<string>? onUserSignOut { get; private set; }
    public static Action? onBeforeQuitClose { get; private set; }

    public static void SetCallback(Func<string, bool>? onGameRecalc, Action<string>? onUserSignOut, Action? onBeforeQuitClose)
    {
        GameClient.onGameRecalc = onGameRecalc;
        GameClient.onUserSignOut = onUserSignOut;
        GameClient.onBeforeQuitClose = onBeforeQuitClose;
    }

    public static void SetRspDataParseError(string reader, Json reply, string message, string? stackTrace) =>
        KestLog.Error($"{reader}: {message}", stackTrace);

    public static void SetClientDataLogicError(string message) => KestLog.Error(message);

    public static void SignOutIncludeUserAgent() => ScreenLoading.UnloadBattle();
}
