/*
 * Keeps the signed-in player's data as static objects and leads them through a login and the time
 * after it. Init replaces them with empty ones, the OnDataFill and OnDataPulling methods fill them
 * from replies, and OnDataFillEnd sets isDataOK. OnDataLoaded then adds what the device has saved
 * and runs the checks. From there on the TimeRefresh methods keep the data current, and the
 * LazyPush methods send edits and scores while the login holds. MakeEmpty swaps the objects
 * themselves, so a reference kept from before it points to old data.
 */
namespace Game;

/// <summary>The root of the signed-in player's data, as his game server keeps it.</summary>
public static class QXWorldData
{
    /// <summary>
    /// Serves as the outer key, the inner key and the expected text alike:
    /// {"sentinel":[{"sentinel":"sentinel"}]} passes.
    /// </summary>
    private const string sentinel = "sentinel";

    /// <summary>Frames can be far apart while a login loads, so only a far greater gap puts the clock in doubt.</summary>
    private const int loginClockJumpSeconds = 9999;

    /// <summary>
    /// For the check made every second, where calls follow closely and a much smaller gap than at
    /// login is already suspicious.
    /// </summary>
    private const int clockJumpSeconds = 10;

    /// <summary>
    /// Registers what a reset of the engine does: it empties the data and drops the saves, but
    /// doesn't subscribe to the heartbeat, which is left to Init.
    /// </summary>
    static QXWorldData() => Engine.OnReset(() =>
    {
        MakeEmpty();
        DropSaves();
        // Zeroed here and not in MakeEmpty, which Init runs too, so Init leaves a running count as
        // it is.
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
    /// <summary>
    /// Made at once, like heart, because Init calls Free before MakeEmpty, and Free uses both.
    /// Without these first objects Free would fail on null if nothing had been made yet.
    /// </summary>
    public static DataMailList mails { get; private set; } = new();
    public static DtrlPlayerStateFirstCustomUnit firstCustomUnit { get; private set; } = null!;
    public static DataHeartUpdate heart { get; private set; } = new();
    /// <summary>
    /// Set by LoadSaves alone, so it is null until OnDataLoaded has first got that far.
    /// </summary>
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

    /// <summary>
    /// Summed anew at each read, so a change in any of the four terms shows at once. With a base of
    /// 500, 100 of the player's own, 50 from extensions and 20 from privileges it gives 670. Needs
    /// playerInfo, so it can't be read before MakeEmpty has run.
    /// </summary>
    public static int totalPartCapacity =>
        ConfigMisc._.PartCapacityBase + playerInfo.partCapacity + PartCapacityExtend.totalExtendCapacity + ConfigPrivilege.partCapacityAdd;

    /// <summary>
    /// Has three terms only; the extensions count for parts, not for the inventory.
    /// </summary>
    public static int totalInventoryCapacity =>
        ConfigMisc._.InventoryCapacityBase + playerInfo.inventoryCapacity + ConfigPrivilege.inventoryCapacityAdd;

    public static int totalCustomUnitCapacity =>
        ConfigMisc._.CustomUnitCapacityBase + playerInfo.customUnitCapacity + ConfigPrivilege.customUnitCapacityAdd;

    /// <summary>
    /// Taken as playerInfo has it: no base or privilege is added here, unlike the capacities above.
    /// </summary>
    public static int totalFuelCapacity => playerInfo.maxFuel;

    /// <summary>Begins with empty lists, as each login does once its replies are there.</summary>
    public static void Init()
    {
        // Has to come before MakeEmpty, which replaces heart and mails. Afterwards the old heart
        // could no longer be reached to take its handler off the event.
        Free();
        // The old player lets go of its lists before it is replaced. It is null if MakeEmpty has
        // never run.
        player?.ClearSourceList();
        MakeEmpty();
        KestLog.MInfo(nameof(QXWorldData), "Init");
        // Comes after MakeEmpty, so that the new heart listens and not the one just thrown away.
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
        // Is given this very parts list, so parts must be made first; otherwise the units would
        // hold on to the list of before.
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
        // The new objects are empty, so the flag falls until OnDataFillEnd raises it again.
        isDataOK = false;
        player = new();
        // Called last because player shares the lists above, which by now are the new ones.
        player.InitMain();
    }

    /// <summary>
    /// Lowers the flag only; the lists and saves keep their contents.
    /// </summary>
    public static void Clear() => isDataOK = false;

    /// <summary>Stops listening to the heartbeat, and for new mail.</summary>
    public static void Free()
    {
        // Works only while heart is the object that Init subscribed, since a handler is matched by
        // its object too. Removing one that was never added does nothing, so a call before the
        // first subscription does no harm.
        KestNetworkTime.onHeart -= heart.OnHeart;
        mails.Free();
    }

    /// <summary>
    /// Goes by the count in heart, not by the list in mails.
    /// </summary>
    public static bool HasNewMail() => heart.newMailCount > 0;

    /// <summary>
    /// Like the other Call_ methods below, only forwards to the scripts; the caller has to have
    /// changed the data already.
    /// </summary>
    public static void Call_QXWorldData2_OnPartAdd(DataPart[] parts) =>
        KestLuaClient.Announce("QXWorldData2.OnPartAdd", parts);

    public static void Call_QXWorldData2_OnPartAdd_Rollback(DataPart[] parts) =>
        KestLuaClient.Announce("QXWorldData2.OnPartAdd_Rollback", parts);

    /// <summary>
    /// Entries of parts can be null, and levelAdds is passed on without comparing lengths.
    /// </summary>
    public static void Call_QXWorldData2_OnPartLevelUp(DataPart?[] parts, int[] levelAdds) =>
        KestLuaClient.Announce("QXWorldData2.OnPartLevelUp", parts, levelAdds);

    public static void Call_QXWorldData2_OnPartStarUp(DataPart part, int starAdd) =>
        KestLuaClient.Announce("QXWorldData2.OnPartStarUp", part, starAdd);

    public static void Call_QXWorldData2_OnPartCost(DataPart[] parts, string costType) =>
        KestLuaClient.Announce("QXWorldData2.OnPartCost", parts, costType);

    public static void Call_QXWorldData2_OnPartCost_Rollback(DataPart[] parts) =>
        KestLuaClient.Announce("QXWorldData2.OnPartCost_Rollback", parts);

    /// <summary>
    /// Doesn't mark any fleet scores for sending; OnCustomUnitChange does that and has to be called
    /// separately.
    /// </summary>
    public static void Call_QXWorldData2_OnCustomUnitChange(DataCustomUnit[] units) =>
        KestLuaClient.Announce("QXWorldData2.OnCustomUnitChange", units);

    public static void Call_QXWorldData2_OnGenericUnitLevelUp(DataGenericUnitEx[] units, int[] levelAdds) =>
        KestLuaClient.Announce("QXWorldData2.OnGenericUnitLevelUp", units, levelAdds);

    public static void Call_QXWorldData2_OnGenericUnitAdd(DataGenericUnitEx unit) =>
        KestLuaClient.Announce("QXWorldData2.OnGenericUnitAdd", unit);

    public static void Call_QXWorldData2_OnGenericUnitDriverLevelUp(DataGenericUnitEx unit, int levelAdd) =>
        KestLuaClient.Announce("QXWorldData2.OnGenericUnitDriverLevelUp", unit, levelAdd);

    public static void Call_QXWorldData2_OnGenericUnitDriverCreate(DataGenericUnitEx unit, int count, int quality) =>
        KestLuaClient.Announce("QXWorldData2.OnGenericUnitDriverCreate", unit, count, quality);

    public static void Call_QXWorldData2_OnGenericUnitDriverRemove(DataGenericUnitEx unit, int count, int quality) =>
        KestLuaClient.Announce("QXWorldData2.OnGenericUnitDriverRemove", unit, count, quality);

    public static void Call_QXWorldData2_OnGenericUnitChange(DataGenericUnitEx[] units) =>
        KestLuaClient.Announce("QXWorldData2.OnGenericUnitChange", units);

    /// <summary>Begins to take in the long lists, which come in several replies.</summary>
    public static void OnDataFillStart()
    {
        // Opens the three lists that OnDataFillEnd closes, so the segments or pages belong between
        // these two calls. The inventory has no such bracket.
        parts.FillDataStart();
        units.FillDataStart();
        customUnits.FillDataStart();
    }

    public static void OnDataPullingSegment(Json reply)
    {
        // The same reply goes to all four lists, whichever of them it has entries for.
        parts.FillDataSegment(reply);
        units.FillDataSegment(reply);
        customUnits.FillDataSegment(reply);
        inventories.FillDataSegment(reply);
    }

    /// <summary>Takes in one page of a long list.</summary>
    public static void OnDataPullingCursor(IKestRequest request)
    {
        // The inventory is left out because on this way it comes whole, in OnDataPulling.
        parts.FillDataCursor(request);
        units.FillDataCursor(request);
        customUnits.FillDataCursor(request);
    }

    /// <summary>Takes in all but the paged lists from one answer, which also holds the whole inventory.</summary>
    public static void OnDataPulling(IKestRequest request)
    {
        // An answer without data is read as Json.none, so the mirrors aren't handed a null.
        FillWholeLists(request.dataRsp ?? Json.none);
        inventories.FillData(request);
        // Checked after filling: a failure puts an error on the request but doesn't take back what
        // the mirrors have read.
        if (GlobalSystem.dataPullSentinelCheck) DataFillSentinel(request);
    }

    /// <summary>Takes in the one reply that holds all but the long lists.</summary>
    public static void OnDataPulling(Json reply)
    {
        FillWholeLists(reply);
        // There is no request to mark here, so a failure is only reported to GameClient and this
        // method returns as usual.
        if (GlobalSystem.dataPullSentinelCheck) DataFillSentinel(reply);
    }

    private static void FillWholeLists(Json reply)
    {
        // Built at each call, because MakeEmpty replaces these objects; an array kept in a field
        // would go on filling the old ones. Each mirror gets the whole reply and finds its own
        // part, as DataUserState does with "userState". The parts, units, customUnits and
        // inventories are missing because they are filled by other calls.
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
        // Raised only after the three lists are closed, and nowhere else, so whoever sees it true
        // finds them complete.
        isDataOK = true;
    }

    /// <summary>Looks whether a reply was cut off: the field that the server writes last has to be there.</summary>
    public static void DataFillSentinel(Json reply) => HasSentinel(reply);

    public static void DataFillSentinel(IKestRequest request)
    {
        // Puts the error on the request as well, so that its sender can see the failure;
        // HasSentinel has by then told GameClient.
        if (!HasSentinel(request.dataRsp ?? Json.none)) request.SetError(RspCode.RspDataParseError, nameof(DataFillSentinel));
    }

    private static bool HasSentinel(Json reply)
    {
        // More than a question: a problem is also reported to GameClient, with the reply and the
        // reason.
        if (SentinelProblem(reply) is { } problem)
        {
            GameClient.SetRspDataParseError("Sentinel", reply, problem);
            return false;
        }
        KestLog.Debug2("DataPull Sentinel: check ok");
        return true;
    }

    /// <summary>
    /// Returns null when the mark is right, otherwise the reason. The tests go from the outside in,
    /// each relying on the one before.
    /// </summary>
    private static string? SentinelProblem(Json reply)
    {
        if (reply[sentinel] is not { } mark) return "sentinel node not found";
        if (mark.kind != JsonKind.Array) return "sentinel node is not array";
        // An empty array ends here too: FirstOrDefault gives null and the lookup is skipped. So
        // {"sentinel":[]} is "invalid", while {"sentinel":[{"sentinel":"x"}]} gets as far as the
        // "value is error" below.
        if (mark.items.FirstOrDefault()?[sentinel] is not { } value) return "sentinel array0 is invalid";
        return value.text == sentinel ? null : "sentinel array0 value is error";
    }

    /// <summary>
    /// Reads what the device has saved of the player, works out what follows from his data, and repairs what doesn't fit together.
    /// </summary>
    /// <param name="userId">Doesn't count: the saves are those of the signed-in user.</param>
    public static bool OnDataLoaded(string userId = "")
    {
        // An exception in any step is logged and becomes false, but what was loaded before it
        // stays in place.
        try
        {
            // Should his name be refused, nothing of his may go to the player before him.
            KestSavingFile.SetSaveSlot("");
            // Done before the checks that can fail, so that a return at the clock test leaves
            // settlement and chapterDifficultSelect null and not those of an earlier player.
            DropSaves();
            // Server and user together name the slot, so user 1001 on server 3 has "3-1001" and
            // shares nothing with the same id on server 4. It has to be set before LoadSaves
            // reads.
            KestSavingFile.SetSaveSlot($"{DataUser.serverId}-{DataUser.instance?.id}");
            KestNetworkTime.Check(loginClockJumpSeconds);
            // Nothing is loaded or checked while the clock is in doubt; the caller gets false.
            if (!KestNetworkTime.isStateOK)
            {
                KestLog.Error("QXWorldData.OnDataLoaded: !KestNetworkTime.isStateOK");
                return false;
            }
            LoadSaves();
            CheckAll();
            return true;
        }
        catch (Exception error)
        {
            KestLog.Error($"QXWorldData.OnDataLoaded: exception:{error.Message}\n{error.StackTrace}");
            return false;
        }
    }

    private static void LoadSaves()
    {
        // Reads from the slot that OnDataLoaded has just chosen, so it mustn't be called ahead of
        // that.
        settlement = QXSettlementData.Load();
        endless = QXEndlessData.Load();
        endless.CheckReduce();
        chapterDifficultSelect = DataChapterDifficultSelect.Load();
        QXProgressSetting.Load();
    }

    private static void DropSaves()
    {
        settlement = null;
        chapterDifficultSelect = null;
    }

    /// <summary>
    /// Runs after LoadSaves, because settlement would otherwise still be null and its check be left
    /// out without a word. It also needs the lists from the server, which are checked against each
    /// other: parts with customUnits, fleetInUse with units.
    /// </summary>
    private static void CheckAll()
    {
        parts.Check(customUnits, save: true);
        talentTech.Check(playerBase);
        fleetInUse.Check(units, saveData: true);
        p5v5Fleets.Check(player);
        cruiseFleets.Check(player);
        customUnits.Check(isMyData: true);
        missionPass.Check();
        settlement?.Check();
        playerInfo.Check();
        permissions.Check();
        firstCustomUnit.Load();
    }

    /// <summary>
    /// Asks for both a clock in order and a login, whereas the LazyPush methods ask for the login
    /// only.
    /// </summary>
    private static bool canRefresh => KestNetworkTime.isStateOK && GameClient.isLoginOK;

    public static void TimeRefreshPerSecond()
    {
        // Comes before canRefresh is read, so that the test goes by the clock's newest state. It
        // runs even without a login.
        KestNetworkTime.Check(clockJumpSeconds);
        if (!canRefresh) return;
        playerInfo.RefreshFuel();
        // Null while no saves are loaded, which a login doesn't rule out.
        settlement?.Check();
        playerBase.CheckLevelUp();
        missionCounters.Refresh();
        cruiseFleets.DTRL_Refresh();
        // Asked only after canRefresh has held, so due edits aren't taken up at a moment when
        // LazyPush would turn back for want of a login.
        if (UnsentEdits.TakeDue()) LazyPush();
    }

    /// <summary>Nothing goes by this timer; it is here because scripts call all four.</summary>
    public static void TimeRefreshPerMinute() { }

    /// <summary>For the moment at which the clock shows a new minute.</summary>
    public static void TimeRefreshOnMinute()
    {
        if (canRefresh) p5v5Fleets.DTRL_Refresh();
    }

    public static void TimeRefresh20PerSecond(int counter)
    {
        // The counter is handed on untouched; nothing here counts the calls.
        if (canRefresh) cruiseFleets.DTRL_Refresh20(counter);
    }

    /// <summary>Sends the edits that the server hasn't heard of.</summary>
    public static void LazyPush()
    {
        // Without a login it returns silently and leaves the edits with their lists, so a later
        // call can send them.
        if (!GameClient.isLoginOK) return;
        customUnits.LazyPush();
        talentTech.LazyPush();
        fleetInUse.LazyPush();
        cruiseFleets.DTRL_LazyPush();
        p5v5Fleets.DTRL_LazyPush();
    }

    public static void LazyPushScore(bool useScoreCache)
    {
        if (!GameClient.isLoginOK) return;
        // Takes no useScoreCache: that choice reaches only the two kinds of fleets.
        customUnits.LazyPushScore();
        cruiseFleets.DTRL_LazyPushScore(useScoreCache);
        p5v5Fleets.DTRL_LazyPushScore(useScoreCache);
    }

    /// <summary>Has the scores of the fleets with these units sent with the next push.</summary>
    public static void OnCustomUnitChange(DataCustomUnit[] changed)
    {
        // Sends nothing itself; the scores go out with LazyPushScore.
        cruiseFleets.OnCustomUnitChange(changed);
        p5v5Fleets.OnCustomUnitChange(changed);
    }

    /// <summary>
    /// The same for generic units. It doesn't tell the scripts, which hear of it through
    /// Call_QXWorldData2_OnGenericUnitChange.
    /// </summary>
    public static void OnGenericUnitChange(DataGenericUnitEx[] changed)
    {
        cruiseFleets.OnGenericUnitChange(changed);
        p5v5Fleets.OnGenericUnitChange(changed);
    }
}
