namespace Game;

/// <summary>The two sides of the next cruise battle.</summary>
public static class QXGlobalBattleCruise
{
    static QXGlobalBattleCruise() => Engine.OnReset(() =>
    {
        player0FleetId = player1FleetId = 0;
        pvpRecordId = player1UserId = "";
        enemyInfo = null;
        useAppearEffect = true;
    });

    public static int player0FleetId { get; set; }
    public static int player1FleetId { get; set; }
    public static QXCruiseEnemyInfo? enemyInfo { get; set; }

    /// <summary>The server's record of the battle; empty against the computer.</summary>
    public static string pvpRecordId { get; set; } = "";

    /// <summary>Empty against the computer.</summary>
    public static string player1UserId { get; set; } = "";

    public static bool useAppearEffect { get; set; } = true;
}
