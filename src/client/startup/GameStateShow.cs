namespace Game;

/// <summary>Shows a signed-in tester which game, scripts and content run, and how fast.</summary>
public sealed class GameStateShow : KestShowFPS
{
    protected override string TextOf(int fps) =>
        GameClient.isLoginOK ? $"v{QXConst.version}-{ScriptVersion()}{ContentTime()}\n{base.TextOf(fps)}\n" : "";

    private static object? ScriptVersion() => KestLuaClient.instance.Living()?.lua?.Get<object>("LuaCodeVerison");

    private static string ContentTime() =>
        !KestURConfig.devMode && KestFacade.Init().GetManager<KestURFileUpdater>("URFileUpdater") is { } updater
            ? $"\n{updater.urdataTime}"
            : "";
}
