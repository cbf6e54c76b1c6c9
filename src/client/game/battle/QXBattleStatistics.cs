namespace Game;

/// <summary>The counters of one battle.</summary>
public sealed class QXBattleStatistics
{
    /// <summary>How many bosses the enemy will field in all.</summary>
    public int enemy1BossTotalCount;

    public int enemy1BossDead;
    public int enemy1BossCreated;
    public int enemy1BossAlive;
    public int enemy1Dead;
    public int enemy1Created;
    public int enemy1Alive;
    public int player0Dead;
    public int player0Created;
    public int player0Alive;

    /// <summary>The build points of each side's living units.</summary>
    public int player0NoBossPoint;

    public int enemy1NoBossPoint;
}
