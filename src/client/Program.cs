using System.Runtime;
using System.Runtime.CompilerServices;

namespace Game;

/// <summary>Starts the game.</summary>
public static class Program
{
    public static int Main()
    {
        CompileAhead();
        Engine.Restart(Environment.TickCount);
        GameFolders.Use();
        if (!GameFolders.Claim())
        {
            Console.Error.WriteLine($"The game is already running with the data in {Storage.dataFolder}");
            return 1;
        }
        ConsoleLog.Start();
        BuiltInResources.Open();
        EntryAddress.forced = Environment.GetEnvironmentVariable("GAME_ENTRY_URL") ?? "";
        // The server takes as long to start as the window does to open, so both begin at once.
        if (EntryAddress.Configured() == "") EntryAddress.StartOwnServer();
        Scenes.Load(QXFirstLoading.sceneName);
        return GameWindow.Run(Application.name);
    }

    /// <summary>Lets the runtime note which code a start needs, and compile it on another core the next time.</summary>
    private static void CompileAhead()
    {
        ProfileOptimization.SetProfileRoot(AppContext.BaseDirectory);
        ProfileOptimization.StartProfile("start.profile");
    }

    // Whoever uses anything of the client can load templates with its components, and sends requests in its name.
    [ModuleInitializer]
    internal static void Introduce()
    {
        ComponentClasses.Add(typeof(Program).Assembly);
        Application.Describe("Fleet", "com.tarnwick.ferrow", QXConst.version);
    }
}
