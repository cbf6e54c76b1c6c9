namespace Game;

/// <summary>Who stands behind a participant.</summary>
public enum PlayerType
{
    MainUser, Computer, RealPlayer, SimPlayer,
}
