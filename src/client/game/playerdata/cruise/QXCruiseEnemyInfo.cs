namespace Game;

/// <summary>An enemy of a cruise fleet, as screens show it and the battle takes it over.</summary>
public class QXCruiseEnemyInfo
{
    public QXCruiseMode mode;

    /// <summary>Null for one that is beaten without a battle.</summary>
    public PlayerData? player;

    /// <summary>Which of that participant's fleets it is.</summary>
    public int fleetId;

    /// <summary>The computer has a name key, another player a user id.</summary>
    public string nameKey = "", userId = "";

    public int MFLevel;

    /// <summary>Makes the battle of one of the player's fleets against this enemy the next one.</summary>
    public void ApplyToSettingBattleCruise(int player0FleetId, string pvpRecordId)
    {
        QXGlobalBattleCruise.enemyInfo = this;
        QXGlobalBattleCruise.pvpRecordId = pvpRecordId;
        QXGlobalBattleCruise.player0FleetId = player0FleetId;
        QXGlobalBattleCruise.player1FleetId = fleetId;
        QXGlobalBattleCruise.player1UserId = userId;
        QXSetting.missionId = QXWorldData.cruiseFleets.Get(player0FleetId)?.winPoint ?? 0;
        QXSetting.gameMode = "Cruise";
        QXSetting.diffcult = (int)mode;
    }
}
