using static Game.KestJSONObjectReader;

namespace Game;

/// <summary>A fleet that goes on patrol, or that a patrol meets.</summary>
public class DataCruiseFleet : DataFleet
{
    public const int battleCruiseUnitArraySlotCount = 5;
    private const float percent = 100;

    /// <summary>The kind of a computer's fleet; those of players have none.</summary>
    public string name = "";

    public QXCruiseMode fleetMode;

    /// <summary>The names of the generic units by slot, empty for a free one.</summary>
    public List<string> units;

    /// <summary>Only the computer has these: its predefined units by slot, and how many stand in each.</summary>
    public List<string>? prefabUnits;

    public List<int>? counts;

    /// <summary>Not set while it is in port.</summary>
    public DateTime sailTime = KestDateTime.NO_INIT_DATETIME;

    /// <summary>-1 when the server doesn't count them.</summary>
    public int sailCount;

    /// <summary>What the present patrol has won.</summary>
    public int winPoint, winCount;

    /// <summary>The battle that has begun is against a player.</summary>
    public bool battleIsPVP;

    /// <summary>The kind of the next enemy; without one it is drawn.</summary>
    public QXCruiseMode nextModeSuggest;

    /// <summary>How many requests that clear its enemy are unanswered; until none is, it meets no new one.</summary>
    public int lockRefreshEnemy;

    /// <summary>A player's fleet that is locked.</summary>
    public DataCruiseFleet(int id)
    {
        this.id = id;
        units = [.. Enumerable.Repeat("", battleCruiseUnitArraySlotCount)];
        customUnits = [.. new int[battleCruiseUnitArraySlotCount]];
        realRefreshSec = DailyReset.SecondOf(ConfigCruise._.DailyRefreshHour);
    }

    public DataCruiseFleet(Json record) : this(record.Int("id"))
    {
        Read(record);
        sailTime = ReadDateTimeTS(record, FleetField.sailedAt);
        sailCount = ReadInt(record, FleetField.sailCount, -1);
        (winPoint, winCount) = (record.Int(FleetField.winPoints), record.Int(FleetField.wins));
        battleIsPVP = ReadBool(record, FleetField.isAgainstPlayer);
        foreach (var (slot, unit) in record.Texts(FleetField.unitNames).Index()) units[slot] = unit;
        dirtyScore = true;
    }

    /// <summary>A fleet of the computer.</summary>
    public DataCruiseFleet(int id, QXCruiseMode fleetMode, string name, List<string> units, List<string> prefabUnits, List<int> counts)
    {
        this.id = id;
        this.fleetMode = fleetMode;
        this.name = name;
        this.units = units;
        this.prefabUnits = prefabUnits;
        this.counts = counts;
        level = 1;
    }

    public bool isInCruising => !sailTime.IsNoInitTime();

    /// <summary>Whether the fleet has a flagship.</summary>
    public bool isReady => customUnits is [> 0, ..];

    public DataCruiseEnemy cruiseEnemy => QXWorldData.cruiseEnemies.Get(id);

    /// <summary>The chances of each kind of enemy are in percent; what they leave over are skirmishes.</summary>
    public float battlePVPProb => ConfigCruise.GetFleetInfo(id).battlePVPProb;

    public float battleBossProb => ConfigCruise.GetFleetInfo(id).battleBossProb;
    public float battleNormalProb => ConfigCruise.GetFleetInfo(id).battleNormalProb;

    public override int dailyBattleCount => ConfigCruise.GetFleetInfo(id).dailyBattleCount;
    public override bool isNeedRefresh => !isLocked && !DataCruiseFleetList.isInSettle && base.isNeedRefresh;

    public override List<string> GetUnitNames() => units.FindAll(unit => unit != "");
    public List<int> GetUnitIds() => [.. GetUnitNames().Select(QXWorldData.units.Get).OfType<DataGenericUnitEx>().Select(unit => unit.id)];
    public bool IsUnitInUse(string name) => units.Contains(name);
    public bool IsPrefabUnitInUse(string name) => prefabUnits?.Contains(name) ?? false;

    /// <summary>The server hears of it with the next push.</summary>
    public void LM_SetUnitInUse(string name, int slot)
    {
        units[slot] = name;
        NoteEdit();
    }

    /// <summary>Puts in a cruiser and the player's first ship, or the oldest one if he has taken that apart.</summary>
    public void LM_SetFirstFleet()
    {
        const int firstShip = 1;
        var ships = QXWorldData.customUnits;
        LM_SetUnitInUse("Human_Cruiser", slot: 1);
        LM_SetCustomUnitInUse(ships.Has(firstShip) ? firstShip : ships.unitIdList.FirstOrDefault(), slot: 0);
    }

    public override void Check(PlayerData player)
    {
        base.Check(player);
        for (var slot = 0; slot < units.Count; slot++)
            if (units[slot] != "" && player.units?.Has(units[slot]) != true) LM_SetUnitInUse("", slot);
    }

    /// <param name="useCache">Takes the scores of the custom units as they were last worked out.</param>
    public override int GetScore(PlayerData player, bool useCache)
    {
        var custom = CustomUnitsOf(player).Sum(unit => useCache && unit.scoreCache >= 0 ? unit.scoreCache : unit.GetScore());
        var generic = GetUnitNames().Sum(unit => player.units?.Get(unit)?.GetScore() ?? 0);
        return scoreCache = custom + generic + PrefabScore(player);
    }

    private int PrefabScore(PlayerData player)
    {
        if (prefabUnits is null) return 0;
        var scores = prefabUnits.Select(unit => player.prefabUnits?.Get(unit)?.GetScore() ?? 0);
        return scores.Zip(counts!, (score, count) => score * Math.Max(count, 1)).Sum();
    }

    public void DP_SaveUnit(Json body)
    {
        if (!dirtyUnit) return;
        var record = new Json { { "id", id }, { FleetField.unitNames, units.ToJson() }, { FleetField.designIds, customUnits.ToJson() } };
        body.Record("cruiseFleetUnits", record);
        dirtyUnit = false;
    }

    /// <summary>Only the score of a fleet that others can meet matters to the server.</summary>
    public void DP_SaveScore(Json body, bool useCache)
    {
        var canBeMet = !isLocked && isReady && isInCruising;
        if (dirtyScore && canBeMet && GameClient.isLoginOK && !DataCruiseFleetList.isInSettle)
            body.Record("cruiseFleetScores", new Json { { "id", id }, { FleetField.score, ReportScore(useCache) } });
    }

    public QXCruiseMode RandomMode() => DrawMode(battlePVPProb);
    public QXCruiseMode RandomMode_NoPVP() => DrawMode(pvpProb: 0);

    private QXCruiseMode DrawMode(float pvpProb)
    {
        var draw = KestProbabilityFloat.FastNew(percent);
        if (draw.Test(pvpProb)) return QXCruiseMode.PVP;
        if (draw.Test(battleBossProb)) return QXCruiseMode.Boss;
        return draw.Test(battleNormalProb) ? QXCruiseMode.Normal : QXCruiseMode.Guerrilla;
    }

    /// <summary>Finds an enemy for a patrol that can fight, and drops that of one that can't.</summary>
    public void DTCL_RefreshEnemy()
    {
        if (!GameClient.isLoginOK || DataCruiseFleetList.isInSettle || lockRefreshEnemy > 0) return;
        if (isLocked || !isReady || !isInCruising || battleCount < 1) cruiseEnemy.DTRL_Clear(this);
        else if (cruiseEnemy.isEmpty) Meet(nextModeSuggest == QXCruiseMode._None ? RandomMode() : nextModeSuggest);
    }

    private void Meet(QXCruiseMode mode)
    {
        nextModeSuggest = QXCruiseMode._None;
        if (mode != QXCruiseMode.PVP) cruiseEnemy.DTRL_PreparePVE(this, mode);
        else cruiseEnemy.DTRL_PreparePVP(this)?.AddRspFail(request =>
        {
            if (request.rspCode == RspCode.GameError_PVPNoPlayerMatched) cruiseEnemy.DTRL_PreparePVE(this, RandomMode_NoPVP());
        });
    }

    /// <summary>Draws an enemy to beat without a battle; false for one that has to be fought, which is then the next.</summary>
    public bool GetForFastFight(out QXCruiseEnemyInfo? info)
    {
        var mode = RandomMode();
        var skipsBosses = ConfigPrivilege.cruiseBossModeFastBattle && QXOption.cruiseBossModeFastFightEnable;
        var needsBattle = mode == QXCruiseMode.PVP || (mode == QXCruiseMode.Boss && !skipsBosses);
        nextModeSuggest = needsBattle ? mode : QXCruiseMode._None;
        info = needsBattle ? null : DataCruiseEnemy.CreateEnemyInfoForFastFight(this, mode);
        return info is not null;
    }

    public KestRequest? DTRL_Sail() => DataAPI.CruiseFleets_Sail(this, cruiseEnemy);
    public KestRequest? DTRL_BattlePlayStart(int fuelCost) => DataAPI.CruiseFleets_BattlePlayStart(this, cruiseEnemy, fuelCost);
    public KestRequest? DTRL_BattlePlayReset() => DataAPI.CruiseFleets_BattlePlayReset(this);

    public KestRequest? DTRL_GivpUp(int winPointReduce, int battleUseCount) =>
        DataAPI.CruiseFleets_GivpUp(this, cruiseEnemy, winPointReduce, battleUseCount);

    /// <summary>Costs nothing in port, where the end of the week may have brought the fleet since the player was asked.</summary>
    public void DTRL_Return()
    {
        if (!isInCruising) return;
        DataAPI.CruiseFleets_Return(this, cruiseEnemy, null)?.AddRspSucc(_ => KestLuaClient.Call("RankSystem.UserRankRefresh", 0));
    }

    public void AS_Unlock(Json body)
    {
        level = 1;
        Refill(KestNetworkTime.time);
        body.Add("cruiseFleetUnlock", new Json { { "id", id }, { "battleCount", battleCount }, { "refreshTimeTS", refreshTime.ToJson() } });
    }

    public bool AS_Refresh(Json body)
    {
        if (isLocked) return Refused.Misfit("DataCruiseFleet.AS_Refresh");
        body.Record("cruiseRefreshs", Refill(KestNetworkTime.time));
        return true;
    }

    public bool AS_Sail(Json body)
    {
        if (isLocked) return Refused.Misfit("CruiseFleet.AS_Sail");
        BeginAnew(KestNetworkTime.time);
        if (sailCount >= 0) sailCount++;
        body.Add("cruiseSail", new Json { { "id", id }, { "score", ReportScore(useCache: false) }, { "sailTimeTS", sailTime.ToJson() } });
        return true;
    }

    /// <summary>The way home costs some of the day's battles.</summary>
    public bool AS_Return(Json body)
    {
        if (isLocked) return Refused.Misfit("DataCruisethis.AS_Return");
        var record = new Json
        {
            { "id", id }, { "oldBattle", battleCount }, { "oldWin", winCount }, { "oldPoint", winPoint },
            { "oldBattlePlay", battlePlayState }, { "oldRefreshTimeTS", refreshTime.ToJson() }, { "oldSailTimeTS", sailTime.ToJson() },
        };
        var lost = Math.Min(ConfigCruise._.ReturnBattleReduceCount, battleCount);
        if (lost != 0) record.Add("battleAdd", -lost);
        body.Add("cruiseReturn", record);
        battleCount -= lost;
        BeginAnew(KestDateTime.NO_INIT_DATETIME);
        return true;
    }

    public bool AS_BattleUse(int count, Json body)
    {
        if (isLocked || battleCount < count) return Refused.Misfit("DataCruiseFleetList.AS_BattleUse", $":{id}:{battleCount}");
        body.Add("cruiseBattleUse", UseBattles(count));
        return true;
    }

    public bool AS_BattlePlaySet(int state, Json body) =>
        SetPlayState(state, body, "cruiseBattlePlaySet", "DataCruiseFleetList.AS_BattlePlaySet");

    public bool AS_WinCountAdd(int amount, Json body) => Count(ref winCount, winCount + amount, amount, "WinCountAdd", body);
    public bool AS_WinPointAdd(int amount, Json body) => Count(ref winPoint, winPoint + amount, amount, "WinPointAdd", body);

    public bool AS_WinPointReduce(int amount, Json body) =>
        (amount == 0 && !isLocked) || Count(ref winPoint, winPoint - amount, amount, "WinPointReduce", body);

    private bool Count(ref int counter, int result, int amount, string change, Json body)
    {
        if (isLocked) return Refused.Misfit($"DataCruiseFleetList.AS_{change}");
        body.Add($"cruise{change}", new Json { { "id", id }, { "old", counter }, { "amount", amount } });
        counter = result;
        return true;
    }

    public override void DTRL_OnEvent_SettleStart()
    {
        base.DTRL_OnEvent_SettleStart();
        BeginAnew(KestDateTime.NO_INIT_DATETIME);
        sailCount = 0;
    }

    private void BeginAnew(DateTime sailsAt)
    {
        sailTime = sailsAt;
        winPoint = winCount = 0;
        battlePlayState = BattlePlayState.None;
    }
}
