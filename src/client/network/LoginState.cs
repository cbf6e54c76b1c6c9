namespace Game;

/// <summary>How far the login to the game's server has come.</summary>
public enum LoginState
{
    Init = 0,

    /// <summary>A login is due and begins as soon as there is a connection.</summary>
    NoLogin = 1,

    Logining = 2,
    OK = 3,
    Error = 4,
}
