using System.Runtime.CompilerServices;

namespace Game;

/// <summary>Starts the game.</summary>
public static class Program
{
    public static int Main(string[] args)
    {
        Engine.Restart(Environment.TickCount);
        GameFolders.Use();
        ConsoleLog.Start();
        KestLog.Init();
        KestLog.level = (KestLogLevel)Preferences.GetInt(nameof(KestLogLevel), (int)KestLogLevel.Info);
        BuiltInResources.Open();
        KestLocalization.InitEnv(Preferences.GetText("QXOption_languageChoice", "Default"), ["Story", "Shop", "Book"]);
        KestLocalization.LoadFromResources();
        if (args.Contains("--until-drawn")) FirstSceneReport.Begin();
        Boot.Begin();
        return GameWindow.Run("Fleet");
    }

    // Whoever uses anything of the client can load templates with its components.
    [ModuleInitializer]
    internal static void NameComponents() => ComponentClasses.Add(typeof(Program).Assembly);
}
