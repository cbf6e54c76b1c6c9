/*
 * Decides friendship by equal player ids alone, keeping no state.
 */
namespace Game;

/// <summary>Tells friend from foe.</summary>
public static class FactionRelationship
{
    public static bool IsFriendByPlayerId(int playerId1, int playerId2) => playerId1 == playerId2;
    public static bool IsFriend(Unit a, Unit b) => a.playerId == b.playerId;
    /// <summary>
    /// Holds only for ids 0 and 1; 2 would give -1.
    /// </summary>
    public static int GetOppPlayerId(int playerId) => 1 - playerId;
}
