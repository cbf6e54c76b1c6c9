using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>
/// The first thing that a game asks: where the services are. All are here, under the name by which the game has found us.
/// </summary>
public static class EntryService
{
    public const string path = "entry/";

    private const string entryId = "1";
    private const int serverId = 1;

    public static void AddTo(WebVerbs web) => web.Post(path + "info", Info);

    private static Json Info(Json body, HttpRequest request)
    {
        Refusal.Unless(Heartbeat.IsCurrent(body.Text("v")), RspCode.ClientVersionExpired);
        var entry = new Json
        {
            { "entryId", entryId },
            { "serverId", serverId },
            { "name", new Json { { "english", "Home Sector" }, { "chinese", "家园星区" } } },
            { "state", ServerEntryInfo.State_Normal },
            { "recommond", 1 },
        };
        return new Json
        {
            { "publicService", Services(request) },
            // Our packer ships scripts as text only.
            { "clientConfig", new Json { { "system", new Json { { "luaEnableBitCode", false } } } } },
            { "entryCatogories", Json.Array(new Json { { "english", "All servers" }, { "chinese", "全部服务器" } }) },
            { "entries", Json.Array(entry) },
            { "servers", Json.Array(new Json { { "serverId", serverId }, { "entryId", entryId }, { "host", request.Host.Value } }) },
        };
    }

    private static Json Services(HttpRequest request)
    {
        // Whoever serves players beyond this machine puts a proxy before us that speaks https, and says so in this header.
        var secure = request.Headers["X-Forwarded-Proto"] == "https" ? "s" : "";
        var root = $"http{secure}://{request.Host}/";
        var urls = new Json
        {
            { "entry", root + path },
            { "user", root + AccountService.path },
            { "urindex", $"{root}{ResourceService.path}/" },
            { "urdata", $"{root}{ResourceService.path}/" },
            { "announcement", root + "announcement/" },
            { "webtext", root + "webtext/" },
        };
        var templates = new Json
        {
            { "main", $"ws{secure}://{{main}}{WebHost.socketPath}?EIO=4&transport=websocket" },
            { "lite", $"http{secure}://{{main}}/{RoleQuery.path}" },
        };
        var settings = new Json { { "urDownloadConcurrency", 4 } };
        return new Json { { "url", urls }, { "serverUrlTemplate", templates }, { "cfg", settings }, { "defaultLang", "english" } };
    }
}
