namespace Game;

/// <summary>The way out of an error of the game client.</summary>
public enum ErrorHandlingType
{
    _None = 0,
    AutoRelogin = 1,
    ReturnToFirstMenu = 2,
    FaultForceQuit = 3,
}
