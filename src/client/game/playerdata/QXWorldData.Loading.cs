namespace Game;

/// <content>How the replies of a login fill the data, and what follows once all have arrived.</content>
public static partial class QXWorldData
{
    private const string sentinel = "sentinel";

    /// <summary>Frames can be far apart while a login loads, so only a far greater gap puts the clock in doubt.</summary>
    private const int loginClockJumpSeconds = 9999;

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

    /// <summary>Takes in all but the paged lists from one answer, which also holds the whole inventory.</summary>
    public static void OnDataPulling(IKestRequest request)
    {
        FillWholeLists(request.dataRsp ?? Json.none);
        inventories.FillData(request);
        if (GlobalSystem.dataPullSentinelCheck) DataFillSentinel(request);
    }

    /// <summary>Takes in the one reply that holds all but the long lists.</summary>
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
        if (SentinelProblem(reply) is { } problem)
        {
            GameClient.SetRspDataParseError("Sentinel", reply, problem);
            return false;
        }
        KestLog.Debug2("DataPull Sentinel: check ok");
        return true;
    }

    private static string? SentinelProblem(Json reply)
    {
        if (reply[sentinel] is not { } mark) return "sentinel node not found";
        if (mark.kind != JsonKind.Array) return "sentinel node is not array";
        if (mark.items.FirstOrDefault()?[sentinel] is not { } value) return "sentinel array0 is invalid";
        return value.text == sentinel ? null : "sentinel array0 value is error";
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
            KestNetworkTime.Check(loginClockJumpSeconds);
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
}
