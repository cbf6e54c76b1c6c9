using System.Runtime.CompilerServices;

namespace Game;

/// <summary>Starts the game.</summary>
public static class Program
{
    public static int Main()
    {
        Memory.KeepNativeHeapsSmall();
        Engine.Restart(Environment.TickCount);
        GameFolders.Use();
        if (!GameFolders.Claim())
            return Refuse("The game is already running. Please go on in its window.", "游戏已在运行，请切换到它的窗口。", Storage.dataFolder);
        ConsoleLog.Start();
        try
        {
            BuiltInResources.Open();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return Refuse("Please install the game again, as this file can't be read. Your progress is kept.",
                "无法读取此文件，请重新安装游戏。你的进度不会丢失。", $"{BuiltInResources.path}\n{error.Message}");
        }
        Screen.surroundings = Assets.Load<Texture>("GUI/Panel/Surroundings");
        EntryAddress.forced = Environment.GetEnvironmentVariable("GAME_ENTRY_URL") ?? "";
        // The server takes as long to start as the window does to open, so both begin at once.
        if (EntryAddress.Configured() == "") EntryAddress.StartOwnServer();
        Scenes.Load(QXFirstLoading.sceneName);
        return GameWindow.Run(Application.name);
    }

    // The game's own texts can't be read yet. Chinese letters are missing on some systems, so English always stands beside them.
    private static int Refuse(string english, string chinese, string detail)
    {
        var isChinese = Device.language is Language.ChineseSimplified or Language.ChineseTraditional;
        GameWindow.Complain($"{(isChinese ? chinese + '\n' : "")}{english}\n\n{detail}");
        return 1;
    }

    // Whoever uses anything of the client can load templates with its components, and sends requests in its name.
    [ModuleInitializer]
    internal static void Introduce()
    {
        ComponentClasses.Add(typeof(Program).Assembly);
        Application.Describe("Fleet", "com.tarnwick.ferrow", QXConst.version);
    }
}
