namespace Game;

/// <summary>The two sides of the next fight of five against five.</summary>
public static class QXGlobalBattleP5v5
{
    static QXGlobalBattleP5v5() => Engine.OnReset(() =>
    {
        player0FleetId = player1FleetId = 0;
        player1UserId = pvpRecordId = "";
        enemyPlayer = null;
    });

    public static int player0FleetId { get; set; }
    public static PlayerData? enemyPlayer { get; set; }
    public static int player1FleetId { get; set; }
    public static string player1UserId { get; set; } = "";

    /// <summary>The server's record of the fight.</summary>
    public static string pvpRecordId { get; set; } = "";
}
