namespace Game;

/// <summary>The connection to the game's server and what goes wrong with it.</summary>
public static class GameClient
{
    public static bool isLoginOK => QXWorldData.isDataOK;

    public static void SetRspDataParseError(string reader, Json reply, string message, string? stackTrace) => KestLog.Error($"{reader}: {message}", stackTrace);

    public static void SetClientDataLogicError(string message) => KestLog.Error(message);

    public static void SignOutIncludeUserAgent() => ScreenLoading.UnloadBattle();
}
