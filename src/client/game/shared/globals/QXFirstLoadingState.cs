namespace Game;

/// <summary>How far the start-up has come.</summary>
public static class QXFirstLoadingState
{
    static QXFirstLoadingState() => Engine.OnReset(() => gameInitAndLoginOK = false);

    /// <summary>Tables, scripts and the player's data are there.</summary>
    public static bool gameInitAndLoginOK { get; set; }
}
