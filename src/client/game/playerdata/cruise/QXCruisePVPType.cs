namespace Game;

/// <summary>How two players' cruise fleets came to meet.</summary>
public enum QXCruisePVPType
{
    _Error, CruiseMatch,
}
