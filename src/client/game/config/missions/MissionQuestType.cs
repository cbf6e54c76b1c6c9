namespace Game;

/// <summary>What a mission can ask of the player.</summary>
public enum MissionQuestType
{
    DestroyBase, TurretLive, TurretNoDamaged, WinInTime,
    MerchantDead, MerchantPass, MerchantNoPass, MerchantAttack,
    FiveMinutesLive, TowerLive, EnemyBossKill, EnemyTowerKill, EnemyTurretKill, EnemyShipDead, PlayerShipDead, EnemyBossKillLeast,
}
