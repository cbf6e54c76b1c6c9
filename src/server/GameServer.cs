/*
 * Wires the server together by hand. The constructor makes one database, the objects that share it
 * and two registries, one for web verbs and one for game events; each service adds its handlers to
 * them, and the web host gets both at the end. Start is the only way to get an instance, and it
 * returns once the host has started. The owner then waits for interrupted and disposes the server.
 */
namespace Server;

/// <summary>The whole server: this is where its services are made and told of each other.</summary>
public sealed class GameServer : IAsyncDisposable
{
    private readonly Database database;
    private readonly Passwords passwords = new();
    private readonly WebHost host;

    private GameServer(ServerOptions options)
    {
        // AddWebServices and AddMatchEvents read this field, so it has to be set before they are
        // called.
        database = new Database(options.dataFolder);
        var roles = new Roles(database);
        var accounts = new Accounts(database);
        // GameEvents and the login, user and mail events share this one instance, so a session
        // that one of them changes is the same for the others.
        var sessions = new Sessions();
        var web = new WebVerbs();
        var events = new GameEvents(database, roles, sessions);

        var resources = new ResourceService(options.packagedFolder);
        resources.AddTo(web);
        AddWebServices(web, accounts, roles, options);
        AddRoleEvents(events, accounts, roles, sessions);
        AddMatchEvents(events, roles, resources);
        new HelperEvents(options.dataFolder).AddTo(events);
        new TestCheckout().AddTo(events, web);
        host = new WebHost(options.listen, web, events);
    }

    /// <summary>Such as "http://127.0.0.1:19089".</summary>
    public string address => host.address;

    /// <summary>Ends when the system asks the process to end.</summary>
    public Task interrupted => host.interrupted;

    public static async Task<GameServer> Start(ServerOptions options)
    {
        var server = new GameServer(options);
        await server.host.Start();
        return server;
    }

    public async ValueTask DisposeAsync()
    {
        // Handlers work with the passwords and the database, so the host that calls them goes
        // first.
        await host.DisposeAsync();
        passwords.Dispose();
        database.Dispose();
    }

    private void AddWebServices(WebVerbs web, Accounts accounts, Roles roles, ServerOptions options)
    {
        // The keys come from the packaged folder; unless the server is a child,
        // ServerOptions.Parse has already refused a folder without their file.
        var proof = new ClientProof(DeploymentKeys.Open(options.packagedFolder));
        EntryService.AddTo(web);
        new AccountService(database, accounts, roles, passwords, proof, options).AddTo(web);
        new RoleQuery(accounts, roles).AddTo(web);
        Collectors.AddTo(web, options.dataFolder);
    }

    private static void AddRoleEvents(GameEvents events, Accounts accounts, Roles roles, Sessions sessions)
    {
        new LoginEvents(accounts, roles, sessions).AddTo(events);
        new UserEvents(accounts, roles, sessions).AddTo(events);
        DataPulls.AddTo(events);
        BattleChecks.AddTo(events);
        ActionEvents.AddTo(events);
        new MailEvents(sessions).AddTo(events);
    }

    private void AddMatchEvents(GameEvents events, Roles roles, ResourceService resources)
    {
        // Matches and rival raids share this matchmaker, and the records below also serve the
        // record events and the heartbeat.
        var matchmaker = new Matchmaker(database, roles);
        var records = new MatchRecords(database);
        new MatchEvents(roles, matchmaker, records).AddTo(events);
        new RecordEvents(records).AddTo(events);
        new Heartbeat(new RivalRaids(matchmaker, records), records, resources).AddTo(events);
        WeeklySettlement.AddTo(events);
    }
}
