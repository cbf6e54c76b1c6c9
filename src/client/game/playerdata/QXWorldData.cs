namespace Game;

/// <summary>The root of the signed-in player's data, as his game server keeps it.</summary>
public static partial class QXWorldData
{
    private const string sentinel = "sentinel";

    static QXWorldData() => Engine.OnReset(() =>
    {
        MakeEmpty();
        DropSaves();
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

    /// <summary>Begins to take in the long lists, which come in several replies.</summary>
    public static void OnDataFillStart()
    {
        parts.FillDataStart();
        units.FillDataStart();
        customUnits.FillDataStart();
    }

    public static void OnDataPullingSegment(Json reply)
    {
        parts.FillDataSegment(reply);
        units.FillDataSegment(reply);
        customUnits.FillDataSegment(reply);
        inventories.FillDataSegment(reply);
    }

    /// <summary>Takes in one page of a long list.</summary>
    public static void OnDataPullingCursor(IKestRequest request)
    {
        parts.FillDataCursor(request);
        units.FillDataCursor(request);
        customUnits.FillDataCursor(request);
    }

    /// <summary>Takes in all else from one answer, which also holds the whole inventory.</summary>
    public static void OnDataPulling(IKestRequest request)
    {
        FillWholeLists(request.dataRsp ?? Json.none);
        inventories.FillData(request);
        if (GlobalSystem.dataPullSentinelCheck) DataFillSentinel(request);
    }

    /// <summary>Takes in all else, which comes in one reply.</summary>
    public static void OnDataPulling(Json reply)
    {
        FillWholeLists(reply);
        if (GlobalSystem.dataPullSentinelCheck) DataFillSentinel(reply);
    }

    private static void FillWholeLists(Json reply)
    {
        DataMirror[] mirrors =
        [
            account, playerBase, fleetInUse, playerInfo, permissions, renowns, topUp, fund, missionPass, items, collections, states,
            talentTech, cruiseFleets, p5v5Fleets, missionCounters, userState, cruiseEnemies,
        ];
        foreach (var mirror in mirrors) mirror.FillData(reply);
    }

    public static void OnDataFillEnd()
    {
        parts.FillDataEnd();
        units.FillDataEnd();
        customUnits.FillDataEnd();
        isDataOK = true;
    }

    /// <summary>Looks whether a reply was cut off: the field that the server writes last has to be there.</summary>
    public static void DataFillSentinel(Json reply) => HasSentinel(reply);

    public static void DataFillSentinel(IKestRequest request)
    {
        if (!HasSentinel(request.dataRsp ?? Json.none)) request.SetError(RspCode.RspDataParseError, nameof(DataFillSentinel));
    }

    private static bool HasSentinel(Json reply)
    {
        var problem = reply[sentinel] is not { } mark ? "sentinel node not found"
            : mark.kind != JsonKind.Array ? "sentinel node is not array"
            : mark.items.FirstOrDefault()?[sentinel] is not { } value ? "sentinel array0 is invalid"
            : value.text != sentinel ? "sentinel array0 value is error"
            : "";
        if (problem == "") KestLog.Debug2("DataPull Sentinel: check ok");
        else GameClient.SetRspDataParseError("Sentinel", reply, problem);
        return problem == "";
    }

    /// <summary>
    /// Reads what the device has saved of the player, works out what follows from his data, and repairs what doesn't fit together.
    /// </summary>
    /// <param name="userId">Doesn't count: the saves are those of the signed-in user.</param>
    public static bool OnDataLoaded(string userId = "")
    {
        try
        {
            // Should his name be refused, nothing of his may go to the player before him.
            KestSavingFile.SetSaveSlot("");
            DropSaves();
            KestSavingFile.SetSaveSlot($"{DataUser.serverId}-{DataUser.instance?.id}");
            KestNetworkTime.Check(9999);
            if (!KestNetworkTime.isStateOK)
            {
                KestLog.Error("QXWorldData.OnDataLoaded: !KestNetworkTime.isStateOK");
                return false;
            }
            settlement = QXSettlementData.Load();
            endless = QXEndlessData.Load();
            endless.CheckReduce();
            chapterDifficultSelect = DataChapterDifficultSelect.Load();
            QXProgressSetting.Load();
            CheckAll();
            return true;
        }
        catch (Exception error)
        {
            KestLog.Error($"QXWorldData.OnDataLoaded: exception:{error.Message}\n{error.StackTrace}");
            return false;
        }
    }

    private static void DropSaves() => (chapterDifficultSelect, settlement) = (null, null);

    private static void CheckAll()
    {
        parts.Check(customUnits, true);
        talentTech.Check(playerBase);
        fleetInUse.Check(units, true);
        p5v5Fleets.Check(player);
        cruiseFleets.Check(player);
        customUnits.Check(true);
        missionPass.Check();
        settlement?.Check();
        playerInfo.Check();
        permissions.Check();
        firstCustomUnit.Load();
    }
}
