using ClientTests;
using Server;

namespace Bench;

/// <summary>The whole game without a window, logged in at a real server that ends with the run.</summary>
internal static class OnlineGame
{
    private static readonly string folder = Directory.CreateTempSubdirectory("bench-server-").FullName;
    private static readonly LocalServer server = new(typeof(GameServer).Assembly.Location, folder, folder);
    private static Random luck = new();

    static OnlineGame() => AppDomain.CurrentDomain.ProcessExit += (_, _) =>
    {
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    };

    /// <param name="prepare">Changes the document of a new player before he logs in.</param>
    internal static void Start(IContentSource content, Action<Json>? prepare = null) => StartAs(Trained.NewData(), content, prepare);

    internal static void StartAsNewPlayer(IContentSource content) => StartAs(Roles.NewData(), content);

    /// <summary>Waits until the server has answered everything. How many frames that takes doesn't change the luck of what follows.</summary>
    internal static void Settle()
    {
        Until(static () => !GameClient.isInWaiting);
        EngineRandom.Seed(luck.Next());
    }

    private static void StartAs(Json role, IContentSource content, Action<Json>? prepare = null)
    {
        luck = new Random(Engine.seed);
        BuiltInResources.Open(content);
        Until(() => !server.isStarting);
        DeploymentKeys.Use(folder);
        var loader = QuickStart.Begin("Default");
        Run(loader, QuickStart.SignIn(loader, server.entryUrl!));
        // Preparing may need the tables, which are loaded by now.
        prepare?.Invoke(role);
        CreateRole(role);
        Run(loader, QuickStart.LogIn());
    }

    /// <summary>Runs frames in which none of the game's time passes.</summary>
    internal static void Until(Func<bool> condition)
    {
        for (; !condition(); Thread.Yield())
        {
            if (GameClient.loginState == LoginState.Error) throw new InvalidOperationException(GameClient.stateDebugMsg);
            Engine.Frame(0);
        }
    }

    private static void Run(Component host, IEnumerator<Wait> steps)
    {
        var routine = host.StartRoutine(steps);
        Until(() => routine.isDone);
    }

    private static void CreateRole(Json data)
    {
        Trained.OfferLessons(false);
        using var database = new Database(folder);
        DataUser.instance!.id = new Roles(database).Create(DataUser.instance.gid, data).id;
    }
}
