namespace Game;

/// <summary>The ways in which a mission is lost.</summary>
public enum MissionLoseQuestType
{
    DestroyBase, WinInTime, PlayerShipDead, PlayerTowerDead, PlayerMerchantDead, EnemyMerchantDead,
}
