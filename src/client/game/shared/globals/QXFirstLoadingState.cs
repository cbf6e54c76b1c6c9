namespace Game;

/// <summary>How far the start-up has come, for its screen and for whoever must not begin before it has ended.</summary>
public static class QXFirstLoadingState
{
    public const int State_OK = 0;
    public const int State_BasicInit = 1;
    public const int State_URUpdate = 2;
    public const int State_ABInit = 3;
    public const int State_UserSignAuto = 4;
    public const int State_UserSignInput = 5;
    public const int State_ServerSelect = 6;
    public const int State_UserLogin = 7;

    /// <summary>The progress of a stage that has none to show.</summary>
    public const float noProgress = -1;

    static QXFirstLoadingState() => Engine.OnReset(Reset);

    public static int state { get; set; } = State_BasicInit;

    /// <summary>The player hasn't fought his first battle; the lobby clears it when it begins that battle.</summary>
    public static bool enterTutorial { get; set; }

    /// <summary>Tables, scripts and the player's data are there.</summary>
    public static bool gameInitAndLoginOK { get; set; }

    public static bool isGameStartError { get; set; }

    /// <summary>The updater's kind of error, when it was the updater that failed.</summary>
    public static int gameStartErrorType { get; set; }

    /// <summary>The file that couldn't be downloaded, and in a second line why.</summary>
    public static string gameStartErrorDetail { get; set; } = "";

    /// <summary>Of the present stage, from 0 to 1, or <see cref="noProgress"/>.</summary>
    public static float progress { get; set; }

    /// <summary>What is going on, or what went wrong, in the player's words.</summary>
    public static string stateDesc { get; set; } = "";

    /// <summary>Shows neither a bar nor a text.</summary>
    internal static void ClearProgress()
    {
        progress = noProgress;
        stateDesc = "";
    }

    internal static void Reset()
    {
        state = State_BasicInit;
        enterTutorial = gameInitAndLoginOK = isGameStartError = false;
        gameStartErrorType = 0;
        progress = 0;
        gameStartErrorDetail = stateDesc = "";
    }
}
