using System.Runtime.CompilerServices;

namespace Game;

/// <summary>Starts the game.</summary>
public static class Program
{
    public static int Main(string[] args)
    {
        Engine.Restart(Environment.TickCount);
        Storage.dataFolder = Storage.UserFolder("fleet");
        ConsoleLog.Start();
        KestLog.Init();
        Storage.packagedFolder = Path.Combine(AppContext.BaseDirectory, "data");
        BuiltInResources.Open();
        if (args.Contains("--until-drawn")) FirstSceneReport.Begin();
        Scenes.Load("Start");
        return GameWindow.Run("Fleet");
    }

    // Whoever uses anything of the client can load templates with its components.
    [ModuleInitializer]
    internal static void NameComponents() => ComponentClasses.Add(typeof(Program).Assembly);
}
