using System.Xml.Serialization;

namespace Game;

/// <summary>Fuel, battle costs, levels that open something, capacities, and the rules of single modes.</summary>
[XmlRoot("Misc")]
public sealed class ConfigMisc
{
    public required KestXmlFieldInt NameMaxLength, NameMaxLengthAlnum;
    public required KestXmlFieldFloat FuelIncreaseMinutes, BattleAutoTime;

    public required KestXmlFieldInt BattleFuelCost, BattleFastFightTokenCost, BattlePirateFuelCost, BattlePirateTokenCost,
        BattleCruiseFuelCost, BattleCruiseFastFightTokenCost, BattleCruisePVPFuelCost, BattleEndlessFuelCost,
        BattleEndlessSuperStartFuelCost, BattleEndlessSuperStartBillCost, BattleSimpleFuelCost;

    /// <summary>The idle income: minutes of a step, and for how many hours it adds up.</summary>
    public required KestXmlFieldFloat SettlementNextMinuts, SettlementMaxHoursAccumulate;

    /// <summary>Base levels that open something.</summary>
    public required KestXmlFieldInt BattleAutoBaseLevelRequire, EndlessModeOpenLevelCondition, PirateModeOpenLevelCondition,
        CruiseModeOpenLevelCondition, BaseModeOpenLevelCondition, GuildModeOpenLevelCondition, DriverUpOpenLevelCondition,
        StarUpOpenLevelCondition, ShopBlackMarketOpenLevelCondition, SimpleFleetViewLevelCondition, TechOpenLevelCondition,
        PartShopAutoLevel, BattlePlaySpeedLevel, ForgeBatch10Level;

    public required KestXmlFieldInt PartShopBatchSellCount, PartShopBatchResolveCount;
    public required KestXmlFieldFloat PartShopBatchWaitTime;
    public required KestXmlFieldInt PartCapacityBase, InventoryCapacityBase, CustomUnitCapacityBase, FuelCapacityBase, FreindCountBase;
    public required KestXmlFieldInt ShopBlackMarketMaxRefreshCountBasePerDay, ShopP5v5MaxRefreshCountBasePerDay;
    public required KestXmlFieldInt MiniHelpTextCount;

    /// <summary>By how much the best endless level sinks a day, by how high it is, and where that ends.</summary>
    public required KestXmlField<bool> EndlessBestReduceEnable;
    public required KestXmlFieldInt EndlessBestReducePerDay200, EndlessBestReducePerDay100, EndlessBestReducePerDay50,
        EndlessBestReducePerDay, EndlessBestReduceMinLimit;

    /// <summary>How much the enemy may have on the field of a lane battle.</summary>
    public required KestXmlFieldInt BattleQXEnemyMaxPoint;

    public required KestXmlFieldInt MoneyTokenAmount, MoneyTokenTurnLimit, AccountLimit, BlueprintLimit;
    public required KestXmlFieldInt MissionBattleCount, MissionRefreshHour, NewUserMailGiftMaxLevel;

    /// <summary>From these endless levels on the enemies rise faster, each time by the factor of the same place.</summary>
    [Entries("LevelId")] public required KestXmlFieldInt[] EndlessDifficultLevelCondition;
    [Entries("Factor")] public required KestXmlFieldFloat[] EndlessDifficultLevelAdd;
    [Entries("LevelIdAdd")] public required KestXmlFieldInt[] EndlessDifficultLevelBossStar;

    /// <summary>With so many units the player's build points recover slower, by so many percent for each unit more.</summary>
    public required KestXmlFieldInt UnitCountToPointDown, PointDownPercent;

    public static ConfigMisc _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigMisc>(Tables.config, "Misc", table => _ = table);
}
