/*
 * Keeps the tally of one battle, with one group of counters for player 0 and one for player 1.
 * UnitCame and UnitDied pick the group by player id and pass its fields by reference to Come and
 * Go, so both sides are counted alike; other ids are ignored.
 */
namespace Game;

/// <summary>The counters of one battle.</summary>
public sealed class QXBattleStatistics
{
    /// <summary>How many bosses the enemy will field in all.</summary>
    public int enemy1BossTotalCount;

    /// <summary>
    /// UnitCame and UnitDied leave the boss counters as they are.
    /// </summary>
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

    internal void UnitCame(int playerId, int buildPoint)
    {
        if (playerId == 0) Come(ref player0Created, ref player0Alive, ref player0NoBossPoint, buildPoint);
        else if (playerId == 1) Come(ref enemy1Created, ref enemy1Alive, ref enemy1NoBossPoint, buildPoint);
    }

    internal void UnitDied(int playerId, int buildPoint)
    {
        if (playerId == 0) Go(ref player0Dead, ref player0Alive, ref player0NoBossPoint, buildPoint);
        else if (playerId == 1) Go(ref enemy1Dead, ref enemy1Alive, ref enemy1NoBossPoint, buildPoint);
    }

    private static void Come(ref int created, ref int alive, ref int points, int buildPoint)
    {
        created++;
        alive++;
        points += Math.Max(buildPoint, 0);
    }

    private static void Go(ref int dead, ref int alive, ref int points, int buildPoint)
    {
        dead++;
        alive--;
        // Must get the buildPoint that Come got, or the sum drifts: 30 in and 30 out gives 0, and
        // -5 counts as 0 both times.
        points -= Math.Max(buildPoint, 0);
    }
}
