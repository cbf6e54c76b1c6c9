/*
 * Sends events whose bodies are built without a login token. Verison starts a request of its own,
 * whereas Bug and BattleReport send notices through the game's socket client, return nothing to
 * the caller and are dropped while there is no connection. Their texts pass through Plain first.
 */
namespace Game;

/// <summary>The events that need no login: the question for the version, and reports for the game's makers.</summary>
public static class HelperAPI
{
    public static Json GenReqJsonVersionWithoutToken() => ClientIdentity.WithoutToken(QXWorldData.user.robot, QXWorldData.user.super);

    public static KestRequest Verison() => new KestRequest().Start("helper.version", new Json
    {
        { "v", QXConst.version },
        { "appVer", Application.version },
        { "appId", Application.id },
        { "chlName", KestAppTool.chlName },
        { "platform", QXConst.platform },
    });

    /// <summary>Sends an entry of the log.</summary>
    public static void Bug(string type, string? msg, string? trace)
    {
        if (!GameClient.isConnectionOK) return;
        var body = GenReqJsonVersionWithoutToken();
        // Left out until the Lua client is initialised, since its instance and state are read
        // here. The key's spelling must match the one in the Lua code.
        if (KestLuaClient.isInit) body.Add("luaVer", $"{KestLuaClient.instance!.lua!.Get<object>("LuaCodeVerison")}");
        body.Add(nameof(type), type);
        body.Add(nameof(msg), Plain(msg));
        body.Add(nameof(trace), Plain(trace));
        GameClient.IOClient.Notice("helper.bug", body);
    }

    public static void BattleReport(string? msg)
    {
        if (!GameClient.isConnectionOK) return;
        var body = GenReqJsonVersionWithoutToken();
        body.Add(nameof(msg), Plain(msg));
        GameClient.IOClient.Notice("helper.battleReport", body);
    }

    /// <summary>
    /// The handler rewrites the local parameter by ref, so the caller's own string stays as it was.
    /// </summary>
    private static string Plain(string? text)
    {
        KestLog.HandleCharForJSON(ref text);
        return text;
    }
}
