/*
 * Forwards static properties to QXWorldData, so that scripts reach the player's data through one
 * short class. It holds no state: each property asks its QXWorldData counterpart again on every
 * read, so a script sees whatever is there at that moment. There are no setters, and results are
 * passed on as they come, so changing an object got from here changes it for everyone who holds
 * the same one.
 */
namespace Game;

/// <summary>The signed-in player's data under the shorter name that scripts use.</summary>
public static class WorldData
{
    public static DataAccount account => QXWorldData.account;
    public static DataGenericUnitList units => QXWorldData.units;
    public static DataPlayerBase playerBase => QXWorldData.playerBase;
    public static DataFleetInUse fleetInUse => QXWorldData.fleetInUse;
    public static DataPartList parts => QXWorldData.parts;
    public static DataCustomUnitList customUnits => QXWorldData.customUnits;
    public static DataPlayerInfo playerInfo => QXWorldData.playerInfo;
    public static DataTopUp topUp => QXWorldData.topUp;
    public static DataPlayerItemList items => QXWorldData.items;
    public static DataPlayerCollectionList colletions => QXWorldData.collections;
    public static DataPlayerPermissionList permissions => QXWorldData.permissions;
    public static DataPlayerRenownList renowns => QXWorldData.renowns;
    public static DataInventoryList inventories => QXWorldData.inventories;
    public static DataPassStateBase passState => QXWorldData.passState;
    public static DataPlayerStateList states => QXWorldData.states;
    public static DataTalentTechList talentTech => QXWorldData.talentTech;
    public static DataCruiseFleetList cruiseFleets => QXWorldData.cruiseFleets;
    public static DataP5v5FleetList p5v5Fleets => QXWorldData.p5v5Fleets;
    public static DataUserState userState => QXWorldData.userState;
    public static DataMissionCounterList missionCounters => QXWorldData.missionCounters;
    public static PlayerData player => QXWorldData.player;
    /// <summary>
    /// The three totals are plain numbers, so a stored one doesn't follow a later change of
    /// capacity.
    /// </summary>
    public static int totalPartCapacity => QXWorldData.totalPartCapacity;
    public static int totalInventoryCapacity => QXWorldData.totalInventoryCapacity;
    public static int totalCustomUnitCapacity => QXWorldData.totalCustomUnitCapacity;
}
