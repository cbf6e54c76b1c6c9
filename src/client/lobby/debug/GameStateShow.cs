namespace Game;

/// <summary>Shows a signed-in tester which server, game, scripts and content run, and how fast.</summary>
public sealed class GameStateShow : KestShowFPS
{
    protected override string TextOf(int fps) => GameClient.isLoginOK
        ? $"{DataUser.mainEntryInfo?.fullName}({DataUser.serverId})\nv{QXConst.version}-{ScriptVersion()}{ContentTime()}\n"
            + $"{base.TextOf(fps)}\nPING: {GameClient.IOClient.ping}\n"
        : "";

    private static object? ScriptVersion() => KestLuaClient.instance.Living()?.lua?.Get<object>("LuaCodeVerison");

    private static string ContentTime() => KestURConfig.devMode ? "" : $"\n{GameClient.urdataTime}";
}
