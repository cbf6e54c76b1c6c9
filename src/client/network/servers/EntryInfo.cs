/*
 * Turns the entry server's JSON reply into service addresses on this object and into the entries
 * and servers of the static MainServerList. EntryServer.GetEntryInfo calls Load for a success and
 * for a refusal alike, and Load hands the reply to Read. Read takes the services first, because
 * the default language and the address templates found there are needed for tabs, entries and
 * servers. The helpers at the end throw InvalidDataException for a required field that is missing
 * or of the wrong kind, and Load turns that into a failed request.
 */
using static Game.KestJSONObjectReader;

namespace Game;

/// <summary>
/// The entry server's answer: where the services are, and what it changes in the game's settings. Reading it fills the server list.
/// </summary>
public sealed class EntryInfo : KestStdWebServiceRequest
{
    private const string logTag = "EntryInfoRequest";
    /// <summary>
    /// Stands in both address templates where a server's host goes: "a.{main}/b" with host "x"
    /// gives "a.x/b".
    /// </summary>
    private const string hostMark = "{main}";
    private const string noHost = "https://game.invalid";
    private const int usualCategories = 4;

    public string urdataURL = $"{noHost}:19083/urdata/";
    public string urindexURL = $"{noHost}:19083/urdata/";
    public string userURL = $"{noHost}:19081/user/";
    public string announcementURL = $"{noHost}:19083/announcement/";
    public string webtextURL = $"{noHost}:19083/webtext/";
    public string entryURL = "";
    public int urDownloadConcurrency = 1;
    public Json? clientConfig;

    /// <summary>The tabs of the server list, by their number.</summary>
    public string[]? catogoryNames;

    /// <summary>Goes to the scripts as it came.</summary>
    public Json? publicServiceJSON;

    public string? defaultLang;

    /// <summary>An answer that lacks something makes the request a failure.</summary>
    public void Load()
    {
        // Without a reply nothing is touched, so the server list stays as it was.
        if (dataRsp is not { } reply) return;
        clientConfig = reply["clientConfig"];
        // A missing clientConfig is null and passes; one of another kind is dropped without
        // failing the request.
        if (clientConfig is { kind: not JsonKind.Object })
        {
            KestLog.MError(logTag, "Load clientConfig fail: it is no object");
            clientConfig = null;
        }
        try
        {
            Read(reply);
        }
        catch (InvalidDataException error)
        {
            // GetEntryInfo tests isRspOK after Load, so the failure has to be set here.
            rspCode = RspCodeBasic.RspDataParseError;
            rspState = RspState.RspFail;
            remark = error.Message;
            KestLog.MError(logTag, $"Load fail: {error.Message}", error.StackTrace);
        }
    }

    private void Read(Json reply)
    {
        // Without publicService both templates are empty, and so is each server's address.
        var (main, lite) = reply["publicService"] is { } services ? ReadServices(services) : ("", "");
        catogoryNames = reply.Has("entryCatogories")
            ? [.. List(reply, "entryCatogories").Select(NameIn)]
            : [.. Enumerable.Repeat("", usualCategories)];
        // Empties both lists, so it must come before the first entry is added; an exception above
        // this line leaves the old lists standing.
        MainServerList.Init(defaultLang ?? "");
        foreach (var entry in List(reply, "entries")) MainServerList.AddServerEntry(ReadEntry(entry));
        MainServerList.entryList.Sort(InListOrder);
        foreach (var server in List(reply, "servers")) MainServerList.AddServer(ReadServer(server, main, lite));
    }

    /// <summary>
    /// Sort isn't stable, so equal orders are settled by id. Ids compare as text: "09" comes before
    /// "10", but "10" before "9".
    /// </summary>
    private static int InListOrder(ServerEntryInfo a, ServerEntryInfo b) =>
        a.order != b.order ? a.order.CompareTo(b.order) : string.CompareOrdinal(a.entryId, b.entryId);

    private static ServerInfo ReadServer(Json server, string mainTemplate, string liteTemplate) => new()
    {
        serverId = Whole(server, "serverId"),
        entryId = Text(server, "entryId"),
        mainURL = mainTemplate.Replace(hostMark, Text(server, "host")),
        liteURL = liteTemplate.Replace(hostMark, Text(server, "host")),
    };

    /// <summary>Gives the templates of a game server's two addresses.</summary>
    private (string main, string lite) ReadServices(Json services)
    {
        // Set before the checks below, so it is there even when one of them throws.
        publicServiceJSON = services;
        urdataURL = Text(services, "url.urdata");
        urindexURL = Text(services, "url.urindex");
        announcementURL = Text(services, "url.announcement");
        userURL = Text(services, "url.user");
        webtextURL = Text(services, "url.webtext");
        // Not required as the others are: GetEntryInfo takes an empty one as no address of its
        // own.
        entryURL = ReadStr(services, "url.entry");
        defaultLang = Text(services, "defaultLang");
        urDownloadConcurrency = Whole(services, "cfg.urDownloadConcurrency");
        return (Text(services, "serverUrlTemplate.main"), Text(services, "serverUrlTemplate.lite"));
    }

    private ServerEntryInfo ReadEntry(Json entry)
    {
        var names = Field(entry, "name", JsonKind.Object);
        // Distinct matters because ToDictionary throws on a repeated key, and Load doesn't catch
        // that exception.
        return new ServerEntryInfo
        {
            entryId = Text(entry, "entryId"),
            serverId = Whole(entry, "serverId"),
            name = NameIn(names),
            langNames = names.fields.Distinct().ToDictionary(language => language, language => names[language]!.text ?? ""),
            state = Whole(entry, "state"),
            recommond = Whole(entry, "recommond"),
            order = ReadFloat(entry, "order"),
            catogory = ReadInt(entry, "catogory"),
        };
    }

    /// <summary>
    /// The default language must have a name only where the player's language has none.
    /// </summary>
    private string NameIn(Json names) => names[KestLocalization.langFileName]?.text ?? Text(names, defaultLang ?? "");

    /// <summary>
    /// A missing list counts as empty, while a value that is no array throws.
    /// </summary>
    private static IReadOnlyList<Json> List(Json owner, string name) => owner.Has(name) ? Field(owner, name, JsonKind.Array).items : [];
    private static string Text(Json owner, string name) => Field(owner, name, JsonKind.String).text!;
    private static int Whole(Json owner, string name) => (int)Field(owner, name, JsonKind.Number).truncated;

    private static Json Field(Json owner, string name, JsonKind kind) =>
        Get(owner, name) is { } value && value.kind == kind ? value : throw new InvalidDataException($"\"{name}\" is missing or no {kind}");
}
