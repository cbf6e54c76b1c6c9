/*
 * Tells apart the grants that InfoPrivilege carries; member names also go into its text keys and
 * picture paths, so FreeClaim looks for "PrivilegeType/FreeClaim".
 */
namespace Game;

/// <summary>What contracts and VIP levels grant.</summary>
public enum PrivilegeType
{
    PartCapacityAdd, CustomUnitCapacityAdd, CruiseFleetUnlock, CruiseNormalModeFastBattle, FreeClaim, DisableAds,
    VideoChestLimitAdd, FuelCapacityAdd, PartShopAuto, PartShopBatchCountAdd, ForgeBatch, CruiseBossModeFastBattle, BattlePlaySpeed,
    ShopBlackMarketRefreshLimitAdd, InventoryCapacityAdd,
}
