/*
 * Keeps one fleet's units, published state, attacks and score in step with the server. The DTRL
 * methods check whether a request is due and hand it to DataAPI. The AS methods change the fleet
 * and write the same change into a request body, or return false with a logged reason; the
 * ASRollback methods take such a change back. The DP methods write units and scores that are
 * marked dirty. Prices of extra attacks hang on battleCount, so the order of paying and counting
 * matters.
 */
namespace Game;

/// <summary>
/// A fleet of custom units for fights of five against five. Below 0, its battle count tells how many attacks were bought.
/// </summary>
public class DataP5v5Fleet : DataFleet
{
    public const int SlotCount = 6;

    /// <summary>Other players can attack it.</summary>
    public bool isPublish;

    public DataP5v5Fleet(Json record)
    {
        customUnits = [.. new int[SlotCount]];
        Read(record);
        isPublish = record.Field(FleetField.isPublished).flag;
        realRefreshSec = DailyReset.SecondOf(ConfigP5v5._.DailyRefreshHour);
    }

    public bool init => true;
    public bool isEmpty => !customUnits.Exists(unitId => unitId > 0);
    public override int dailyBattleCount => ConfigP5v5._.DailyBattleCount;
    public int tonnageLimit => ConfigP5v5._.TonnageLimitBase;

    /// <summary>How many attacks can be bought a day.</summary>
    public int extraBattleCount => ConfigP5v5._.ExtraBattleCountBillCost.Length;

    /// <summary>
    /// With three prices, counts of 0, -1 and -2 allow another purchase; -3 means that all three
    /// are used up.
    /// </summary>
    public bool canExtraBattle => battleCount <= 0 && -battleCount < extraBattleCount;

    /// <summary>The price of the next attack, and the same as a refund; null while it is free or can't be bought.</summary>
    public ConsumeAccount? extraBattleCountCost => canExtraBattle ? new ConsumeAccount(AccountType.Bill, extraBattlePrice, -1) : null;

    public RewardAccount? extraBattleCountCostRollback => canExtraBattle ? new RewardAccount(AccountType.Bill, extraBattlePrice, -1) : null;

    /// <summary>
    /// Read it only while canExtraBattle holds: 0 takes the first price and -1 the second, but a
    /// positive count or one past the last price falls outside the array.
    /// </summary>
    private int extraBattlePrice => ConfigP5v5._.ExtraBattleCountBillCost[-battleCount];

    /// <summary>
    /// Adds up the units afresh, whichever useCache is given, and leaves the sum in scoreCache.
    /// </summary>
    public override int GetScore(PlayerData player, bool useCache) => scoreCache = CustomUnitsOf(player).Sum(unit => unit.GetScore());
    public int GetCurTotalTonnage(PlayerData player) => CustomUnitsOf(player).Sum(unit => unit.GetTonnage());

    public bool AS_Refresh(DateTime refreshTime, Json body)
    {
        if (isLocked) return Refused.Misfit("DataP5v5Fleet.AS_Refresh");
        body.Add("p5v5Refresh", Refill(refreshTime));
        return true;
    }

    public bool AS_Publish(Json body)
    {
        if (isLocked) return Refused.Misfit("DataP5v5Fleet.AS_Publish");
        body.Add("p5v5Publish", new Json { { "id", id }, { "score", ReportScore(useCache: false) } });
        isPublish = true;
        return true;
    }

    public bool AS_Unpublish(Json body)
    {
        if (isLocked) return Refused.Misfit("DataP5v5Fleet.AS_Unpublish");
        body.Add("p5v5Unpublish", new Json { { "id", id } });
        isPublish = false;
        return true;
    }

    /// <summary>Uses up an attack; one beyond the daily ones is paid for.</summary>
    public bool AS_BattleUse(Json body)
    {
        const string operation = "DataP5v5Fleet.AS_BattleUse";
        if (isLocked) return Refused.Misfit(operation, $":{id}:{battleCount}");
        if (battleCount < 1 && !canExtraBattle) return Refused.Misfit(operation, $": consume == null:{id}:{battleCount}");
        // The cost is null for a free attack, which passes this test; only a payment that was
        // refused stops here. It has to come before UseBattles, because the count selects the
        // price.
        if (extraBattleCountCost?.AS_ApplyCost(body, "BattleUse") == false) return false;
        body.Add("p5v5BattleUse", UseBattles(1));
        return true;
    }

    public void ASRollback_BattleUse()
    {
        // The count goes up first, so that the refund finds the price that was paid: an attack
        // bought at 0 left -1, and back at 0 the first price applies. A free attack returns to 1
        // or more, where the refund is null.
        battleCount++;
        extraBattleCountCostRollback?.AS_ApplyAdd(new Json());
    }

    public bool AS_BattlePlayReset(Json body) => SetPlayState(BattlePlayState.None, "Reset", body);
    public bool AS_BattlePlayStart(Json body) => SetPlayState(BattlePlayState.Started, "Start", body);
    public bool AS_BattlePlayWin(Json body) => SetPlayState(BattlePlayState.Won, "Win", body);
    public bool AS_BattlePlayLose(Json body) => SetPlayState(BattlePlayState.Lost, "Lose", body);
    public void ASRollback_BattlePlayStart() => battlePlayState = BattlePlayState.None;

    /// <summary>
    /// The step completes both names: "Win" gives the record p5v5BattlePlayWin and the operation
    /// AS_BattlePlayWin.
    /// </summary>
    private bool SetPlayState(int state, string step, Json body) =>
        SetPlayState(state, body, $"p5v5BattlePlay{step}", $"DataP5v5FleetList.AS_BattlePlay{step}");

    public void DP_SaveUnit(Json body, bool force)
    {
        // With force, unchanged units are written too. The mark is cleared as soon as the record
        // is in the body, without waiting for an answer.
        if (!force && !dirtyUnit) return;
        body.Record("p5v5FleetUnits", new Json { { "id", id }, { FleetField.designIds, customUnits.ToJson() } });
        dirtyUnit = false;
    }

    public void DP_SaveScore(Json body, bool useScoreCache)
    {
        // A fleet that fails one of these conditions adds no record, so the body may end up
        // without the array.
        if (dirtyScore && !isLocked && GameClient.isLoginOK)
            body.Record("p5v5FleetScores", new Json { { "id", id }, { FleetField.score, ReportScore(useScoreCache) } });
    }

    public void DTRL_Refresh()
    {
        if (KestNetworkTime.isStateOK && GameClient.isLoginOK && !DataP5v5FleetList.isInSettle && !isLocked && isNeedRefresh)
            DataAPI.P5v5Fleet_Refresh(this, KestNetworkTime.time);
    }

    /// <summary>A fleet is published as soon as it has a unit, and withdrawn when it has none.</summary>
    public void DTRL_Publish()
    {
        // AS_Publish sets isPublish, after which this asks no more until the fleet has been
        // withdrawn.
        if (!isPublish && !isEmpty) DataAPI.P5v5Fleet_Publish(this, isNeedRefresh);
    }

    public void DTRL_Unpublish()
    {
        if (isPublish && isEmpty) DataAPI.P5v5Fleet_Unpublish(this, isNeedRefresh);
    }

    public KestRequest? DTRL_BattlePlayStart() => DataAPI.P5v5Fleet_BattlePlayStart(this);
    public KestRequest? DTRL_BattlePlayReset() => DataAPI.P5v5Fleet_BattlePlayReset(this);
}
