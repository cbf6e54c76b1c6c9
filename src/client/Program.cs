using System.Runtime;
using System.Runtime.CompilerServices;

namespace Game;

/// <summary>Starts the game.</summary>
public static class Program
{
    public static int Main(string[] args)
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
        KestLog.Init();
        KestLog.level = (KestLogLevel)Preferences.GetInt(nameof(KestLogLevel), (int)KestLogLevel.Info);
        BuiltInResources.Open();
        GameMainCfg.LoadRun();
        KestAppTool.InitChlCfg();
        KestAppTool.SystemUtilsInit();
        Common.InitOption();
        KestLocalization.InitEnv(QXOption.languageChoice, [nameof(Common.Story), nameof(Common.Shop), nameof(Common.Book)]);
        KestLocalization.LoadFromResources();
        ClientDebugManager.Create();
        if (args.Contains("--until-drawn")) FirstSceneReport.Begin();
        Boot.Begin();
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
