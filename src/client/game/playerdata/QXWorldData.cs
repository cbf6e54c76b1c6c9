namespace Game;

/// <summary>The root of the signed-in player's data, as his game server keeps it.</summary>
public static partial class QXWorldData
{
    static QXWorldData() => Engine.OnReset(() =>
    {
        MakeEmpty();
        DropSaves();
        dataPullMessageCount = 0;
    });

    public static DataUserAuth user { get; private set; } = null!;
    public static DataAccount account { get; private set; } = null!;
    public static DataGenericUnitList units { get; private set; } = null!;
    public static DataPlayerBase playerBase { get; private set; } = null!;
    public static DataFleetInUse fleetInUse { get; private set; } = null!;
    public static DataPartList parts { get; private set; } = null!;
    public static PartCapacityExtend capacityExtend { get; private set; } = null!;
    public static DataCustomUnitList customUnits { get; private set; } = null!;
    public static DataTopUp topUp { get; private set; } = null!;
    public static DataMissionPass missionPass { get; private set; } = null!;
    public static DataTalentTechList talentTech { get; private set; } = null!;
    public static DataPlayerInfo playerInfo { get; private set; } = null!;
    public static DataPlayerItemList items { get; private set; } = null!;
    public static DataPlayerCollectionList collections { get; private set; } = null!;
    public static DataPlayerStateList states { get; private set; } = null!;
    public static DataPlayerPermissionList permissions { get; private set; } = null!;
    public static DataPlayerRenownList renowns { get; private set; } = null!;
    public static DataInventoryList inventories { get; private set; } = null!;
    public static DataFund fund { get; private set; } = null!;
    public static DataPassStateBase passState { get; private set; } = null!;
    public static DataCruiseFleetList cruiseFleets { get; private set; } = null!;
    public static DataCruiseEnemyList cruiseEnemies { get; private set; } = null!;
    public static DataP5v5FleetList p5v5Fleets { get; private set; } = null!;
    public static DataUserState userState { get; private set; } = null!;
    public static DataMissionCounterList missionCounters { get; private set; } = null!;
    public static DataMailList mails { get; private set; } = new();
    public static DtrlPlayerStateFirstCustomUnit firstCustomUnit { get; private set; } = null!;
    public static DataHeartUpdate heart { get; private set; } = new();
    public static QXEndlessData endless { get; private set; } = null!;

    /// <summary>Null until the data is loaded.</summary>
    public static DataChapterDifficultSelect? chapterDifficultSelect { get; private set; }

    /// <summary>Null until the data is loaded.</summary>
    public static QXSettlementData? settlement { get; private set; }

    /// <summary>The player as a participant of battles; shares the lists of this root.</summary>
    public static PlayerData player { get; private set; } = null!;

    /// <summary>Everything has arrived.</summary>
    public static bool isDataOK { get; private set; }

    /// <summary>How many fields of replies have been read; scripts show by it how far a login is.</summary>
    public static int dataPullMessageCount { get; set; }

    public static int totalPartCapacity =>
        ConfigMisc._.PartCapacityBase + playerInfo.partCapacity + PartCapacityExtend.totalExtendCapacity + ConfigPrivilege.partCapacityAdd;

    public static int totalInventoryCapacity =>
        ConfigMisc._.InventoryCapacityBase + playerInfo.inventoryCapacity + ConfigPrivilege.inventoryCapacityAdd;

    public static int totalCustomUnitCapacity =>
        ConfigMisc._.CustomUnitCapacityBase + playerInfo.customUnitCapacity + ConfigPrivilege.customUnitCapacityAdd;

    public static int totalFuelCapacity => playerInfo.maxFuel;

    /// <summary>Begins with empty lists, as each login does once its replies are there.</summary>
    public static void Init()
    {
        Free();
        player?.ClearSourceList();
        MakeEmpty();
        KestLog.MInfo(nameof(QXWorldData), "Init");
        KestNetworkTime.onHeart += heart.OnHeart;
        mails.Listen();
    }

    private static void MakeEmpty()
    {
        user = new();
        account = new();
        units = new(PlayerType.MainUser);
        playerBase = new();
        fleetInUse = new();
        parts = new();
        capacityExtend = new();
        customUnits = new(parts);
        topUp = new();
        missionPass = new();
        items = new();
        collections = new();
        permissions = new();
        renowns = new();
        inventories = new();
        fund = new();
        passState = new();
        cruiseFleets = new();
        cruiseEnemies = new();
        p5v5Fleets = new();
        states = new();
        talentTech = new();
        playerInfo = new();
        userState = new();
        missionCounters = new();
        heart = new();
        mails = new();
        firstCustomUnit = new();
        isDataOK = false;
        player = new();
        player.InitMain();
    }

    public static void Clear() => isDataOK = false;

    /// <summary>Stops listening to the heartbeat, and for new mail.</summary>
    public static void Free()
    {
        KestNetworkTime.onHeart -= heart.OnHeart;
        mails.Free();
    }

    public static bool HasNewMail() => heart.newMailCount > 0;
}
