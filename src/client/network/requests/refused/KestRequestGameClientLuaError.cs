namespace Game;

/// <summary>A script's request refused because the player isn't logged in; the log also tells where the script stood.</summary>
public class KestRequestGameClientLuaError : KestRequestError
{
    public KestRequestGameClientLuaError() : this("maybe on login.")
    {
    }

    public KestRequestGameClientLuaError(string message) : base("") =>
        KestLog.ErrorLua($"GameClient error, {message}{KestRequestGameClientError.state}");
}
