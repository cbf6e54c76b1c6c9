namespace Game;

/// <summary>A request refused because the player isn't logged in; the log tells the game client's state.</summary>
public class KestRequestGameClientError : KestRequestError
{
    public KestRequestGameClientError() : base("") => KestLog.Error($"GameClient error, maybe on login.{state}");

    public KestRequestGameClientError(string message) : base("") =>
        KestLog.Error(
            $"GameClient error: {message}\nQXWordData.isDataOK = {QXWorldData.isDataOK},gameClient's state={GameClient.stateDebugMsg}");

    internal static string state => $"\nQXWordData.isDataOK={QXWorldData.isDataOK}\nGameClient's state={GameClient.stateDebugMsg}";
}
