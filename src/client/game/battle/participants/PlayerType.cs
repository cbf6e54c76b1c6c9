namespace Game;

/// <summary>The kinds of participants: what stands behind each.</summary>
public enum PlayerType
{
    MainUser, Computer, RealPlayer, SimPlayer,
}
