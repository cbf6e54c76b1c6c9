/*
 * Takes a fleet through sailing, battles and the return. The DTRL methods start the requests
 * through DataAPI, while the AS_ methods change the fleet's counters and times and describe the
 * change in a request body. Sailing, returning and the start of the settlement all go through
 * BeginAnew, so a patrol never inherits wins or a battle state from the one before.
 */
namespace Game;

/// <content>A patrol from sailing to return. A locked fleet refuses each step.</content>
public partial class DataCruiseFleet
{
    public KestRequest? DTRL_Sail() => DataAPI.CruiseFleets_Sail(this, cruiseEnemy);
    public KestRequest? DTRL_BattlePlayStart(int fuelCost) => DataAPI.CruiseFleets_BattlePlayStart(this, cruiseEnemy, fuelCost);
    public KestRequest? DTRL_BattlePlayReset() => DataAPI.CruiseFleets_BattlePlayReset(this);

    public KestRequest? DTRL_GivpUp(int winPointReduce, int battleUseCount) =>
        DataAPI.CruiseFleets_GivpUp(this, cruiseEnemy, winPointReduce, battleUseCount);

    public void DTRL_Return() =>
        DataAPI.CruiseFleets_Return(this, cruiseEnemy, null)?.AddRspSucc(_ => KestLuaClient.Call("RankSystem.UserRankRefresh", 0));

    public void AS_Unlock(Json body)
    {
        level = 1;
        // Comes before the entry is written, so that the entry tells the battle count and refresh
        // time after refilling.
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
        // A count of -1 has to stay: raised to 0, it would go on counting as if the server kept
        // it.
        if (sailCount >= 0) sailCount++;
        body.Add("cruiseSail", new Json { { "id", id }, { "score", ReportScore(useCache: false) }, { "sailTimeTS", sailTime.ToJson() } });
        return true;
    }

    /// <summary>The way home costs some of the day's battles.</summary>
    public bool AS_Return(Json body)
    {
        if (isLocked) return Refused.Misfit("DataCruisethis.AS_Return");
        // Built before anything changes, since it reports the values from before the return.
        var record = new Json
        {
            { "id", id }, { "oldBattle", battleCount }, { "oldWin", winCount }, { "oldPoint", winPoint },
            { "oldBattlePlay", battlePlayState }, { "oldRefreshTimeTS", refreshTime.ToJson() }, { "oldSailTimeTS", sailTime.ToJson() },
        };
        // Never more than is left: with a reduction of 5 and 3 battles left, battleAdd is -3 and
        // the count ends at 0. With none left, battleAdd is omitted.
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

    /// <summary>
    /// Taking 0 points succeeds without an entry, but a locked fleet still falls through to Count
    /// and is refused.
    /// </summary>
    public bool AS_WinPointReduce(int amount, Json body) =>
        (amount == 0 && !isLocked) || Count(ref winPoint, winPoint - amount, amount, "WinPointReduce", body);

    /// <summary>
    /// The entry must be added before the counter is set, as it carries the old value. Taking 3
    /// from 7 points writes cruiseWinPointReduce with old 7 and amount 3, then leaves 4.
    /// </summary>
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

    /// <summary>
    /// NO_INIT_DATETIME puts the fleet in port, as isInCruising looks only at sailTime. The battle
    /// count isn't part of the reset.
    /// </summary>
    private void BeginAnew(DateTime sailsAt)
    {
        sailTime = sailsAt;
        winPoint = winCount = 0;
        battlePlayState = BattlePlayState.None;
    }
}
