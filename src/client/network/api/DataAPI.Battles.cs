/*
 * Builds the requests for battles, patrols, arena fleets and their records, and changes the local
 * data in the same step. The usual path is Queue with a function that gets the request body: the
 * data objects apply their change and write it into that body, and where a Refusal is given, a
 * false result stops the request. Checks before a battle take another path, in which AddNextCheck
 * puts one LoadTaskRequest into a load queue. They share battleCheckCounter, which the three kinds
 * of battle advance together. Requests that clear a patrol's enemy pass through HoldEnemies, which
 * blocks the search for a new one until the server has answered.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>
/// Patrols, the arena and settled missions: the check of what a battle is built from, the records of battles, and the fleets.
/// </content>
public static partial class DataAPI
{
    // The server looks the ids up in the records of both modes.
    private const string defenceNoticeAck = "cruisePVPRecords.defenceNoticeAck";

    /// <summary>
    /// Runs before the first use of the class and registers the reset, so the rotation of checks
    /// starts at the first slice again after the engine is reset. A class can have only one static
    /// constructor, so other start-up work for DataAPI has to go in here too.
    /// </summary>
    static DataAPI() => Engine.OnReset(() => battleCheckCounter = 0);

    /// <summary>Each battle checks one slice of what it is built from, the next battle the next.</summary>
    public static int battleCheckCounter { get; set; }

    /// <summary>
    /// Looked up anew on each read, and null when the battle's fleet id is not among the cruise
    /// fleets. Both users handle the null: AddNextCheck queues a failing task, and
    /// BattleCruiseCheck_Pull returns an error request.
    /// </summary>
    private static DataCruiseFleet? cruiseFleetInBattle => cruiseFleets.Get(QXGlobalBattleCruise.player0FleetId);

    /// <summary>
    /// The order of the slices is the order in which successive battles run them, so four battles
    /// in a row cover the whole list.
    /// </summary>
    public static void CreateBattleCheckTask(LoadTaskQueue queue) =>
        AddNextCheck(queue, fleetInUse, PartsCheck, CustomUnitsCheck, GenericUnitsCheck, CommonCheck);

    public static void CreateBattleCruiseCheckTask(LoadTaskQueue queue) =>
        AddNextCheck(queue, cruiseFleetInBattle, PartsCheck, CustomUnitsCheck, GenericUnitsCheck, CommonCheck);

    /// <summary>
    /// Has three slices, without the generic units, but shares the counter with the four-slice
    /// battles. AddNextCheck copes with that by taking the remainder.
    /// </summary>
    public static void CreateBattleP5v5CheckTask(LoadTaskQueue queue) =>
        AddNextCheck(queue, p5v5Fleets.Get(QXGlobalBattleP5v5.player0FleetId), PartsCheck, CustomUnitsCheck, CommonCheck);

    /// <summary>
    /// Unlike the rotating checks, a pull asks for custom units, parts and unit names together in
    /// one request.
    /// </summary>
    public static KestRequest BattleCheck_Pull() => PullBattleData(fleetInUse);

    public static KestRequest BattleCruiseCheck_Pull() =>
        cruiseFleetInBattle is { } fleet ? PullBattleData(fleet) : new KestRequestDataCheckError(invalidData);

    /// <summary>Asks for a fleet of another player.</summary>
    public static KestRequest CruiseFleet_Pull(string targetId, int cruiseFleetId) => SendQueued("userData.pullCruiseFleet", Body(body =>
    {
        body.Add("targetId", targetId);
        body.Add("cruiseFleetId", cruiseFleetId);
    }));

    private static KestRequest PullBattleData(IFleet fleet) => SendQueued("userData.pullBattleCheck", Body(body =>
    {
        body.Add("customUnitIds", fleet.GetCustomUnitIds().ToJson());
        body.Add("partIds", fleet.GetCustomUnitPartIds().ToJson());
        body.Add("unitNames", fleet.GetUnitNames().ToJson());
    }));

    private static void AddNextCheck(LoadTaskQueue queue, IFleet? fleet, params Func<IFleet, ILoadTask>[] slices)
    {
        // The remainder is taken on reading as well, because the counter may come from a longer
        // list. If a fleet battle ran slice 2 and left 3, a P5v5 battle computes 3 % 3 = 0, runs
        // PartsCheck and leaves 1.
        var slice = battleCheckCounter % slices.Length;
        battleCheckCounter = (slice + 1) % slices.Length;
        // Without a fleet there is nothing to compare, so a task that yields false takes the place
        // of the check. The counter has moved on all the same.
        queue.AddTask(fleet is null ? new LoadTaskSimpleSync("FindFleetOfBattle", () => false) : slices[slice](fleet));
    }

    private static LoadTaskRequest PartsCheck(IFleet fleet) =>
        CheckTask("dataPull.parts_sp", body => body.Add("partIds", fleet.GetCustomUnitPartIds().ToJson()), parts.CheckData);

    private static LoadTaskRequest CustomUnitsCheck(IFleet fleet) =>
        CheckTask("dataPull.customUnits_sp", body => body.Add("customUnitIds", fleet.GetCustomUnitIds().ToJson()), customUnits.CheckData);

    private static LoadTaskRequest GenericUnitsCheck(IFleet fleet) =>
        CheckTask("dataPull.genericUnits_sp", body => body.Add("unitNames", fleet.GetUnitNames().ToJson()), units.CheckData);

    /// <summary>
    /// Needs nothing from the fleet and therefore sends no ids. The parameter is there so that the
    /// method fits the list of slices, and one answer serves both comparisons.
    /// </summary>
    private static LoadTaskRequest CommonCheck(IFleet _) => CheckTask("dataPull.battleCheckCommon", null, request =>
    {
        playerBase.CheckData(request);
        talentTech.CheckData(request);
    });

    /// <summary>
    /// The body is built by a function rather than at once, so the ids are read from the fleet when
    /// the task asks for its body, not when the task is queued.
    /// </summary>
    private static LoadTaskRequest CheckTask(string eventName, Action<Json>? ask, Action<IKestRequest> compare) =>
        new(GameClient.IOClient, eventName, () => Body(ask), compare);

    public static KestRequest CruisePVPRecord_Get() => Queue("cruisePVPRecords.get");
    public static KestRequest CruisePVPRecord_GetDefenceNotice() => Queue("cruisePVPRecords.getDefenceNotice");
    public static KestRequest CruisePVPRecord_GetLastOne(int fleetId) => AskForLastOne("cruisePVPRecords.getLastOne", fleetId);

    public static KestRequest? CruisePVPRecord_DefenceNoticeAck(DataCruisePVPRecordList pvpRecordList, List<IReward>? rewards,
        string debug) =>
        Queue(defenceNoticeAck, body =>
        {
            // The debug text goes only into this mode's request; the P5v5 acknowledgement uses the
            // same event name without it.
            body.Add("debugStr", debug);
            // The rewards are granted only if the list accepts the acknowledgement, because &&
            // stops at the first false.
            return pvpRecordList.AS_DefenceNoticeAck(body) && Grant(rewards, body);
        }, Refusal.ErrorRequest);

    public static KestRequest? CruisePVPRecord_NewRead(DataCruisePVPRecordList pvpRecordList) =>
        Queue("cruisePVPRecords.newRead", pvpRecordList.AS_NewRead, Refusal.ErrorRequest);

    public static KestRequest? CruisePVPRecord_Delete(DataCruisePVPRecordList pvpRecordList) =>
        Queue("cruisePVPRecords.delete", pvpRecordList.AS_Delete, Refusal.ErrorRequest);

    /// <summary>
    /// Deletes the one given record, while the overload above leaves the choice to the list. Both
    /// send the same event, so the server tells them apart by the body alone.
    /// </summary>
    public static KestRequest? CruisePVPRecord_Delete(DataCruisePVPRecordList pvpRecordList, DataCruisePVPRecord record) =>
        Queue("cruisePVPRecords.delete", body => pvpRecordList.AS_Delete(record, body), Refusal.ErrorRequest);

    public static KestRequest P5v5Record_Get() => Queue("p5v5Record.get");
    public static KestRequest P5v5Record_GetDefenceNotice() => Queue("p5v5Record.getDefenceNotice");
    public static KestRequest P5v5Record_GetLastOne(int fleetId) => AskForLastOne("p5v5Record.getLastOne", fleetId);
    public static KestRequest? P5v5Record_Delete(DataP5v5Record record) =>
        Queue("p5v5Record.delete", record.AS_Delete, Refusal.ErrorRequest);

    public static KestRequest? P5v5Record_DefenceNoticeAck(DataP5v5RecordList pvpRecordList, List<IReward>? rewards) =>
        Queue(defenceNoticeAck, body => pvpRecordList.AS_DefenceNoticeAck(body) && Grant(rewards, body), Refusal.ErrorRequest);

    // There may be no such record, which does no harm.
    private static KestRequest AskForLastOne(string eventName, int fleetId) =>
        Queue(eventName, body => body.Add("fleetId", fleetId)).AllowError(true);

    /// <summary>
    /// The fleets write into one shared body, so a single request carries them all. An empty list
    /// adds nothing, but the event is still queued.
    /// </summary>
    public static KestRequest CruiseFleets_PushUnit(List<DataCruiseFleet> fleets) =>
        Queue("cruiseFleets.pushUnit", body => fleets.ForEach(fleet => fleet.DP_SaveUnit(body)));

    public static KestRequest CruiseFleets_PushScore(List<DataCruiseFleet> fleets, bool useCacheNew) =>
        Queue("cruiseFleets.pushScore", body => fleets.ForEach(fleet => fleet.DP_SaveScore(body, useCacheNew)));

    public static KestRequest CruiseFleets_Refresh(List<DataCruiseFleet> fleets) =>
        Queue("cruiseFleets.refresh", body => fleets.ForEach(fleet => fleet.AS_Refresh(body)));

    /// <summary>The first fleet comes with its units.</summary>
    public static KestRequest CruiseFleets_Unlock(int fleetId) => Queue("cruiseFleets.unlock", body =>
    {
        // Every fleet is unlocked, but only fleet 1 goes on to the lines below. Returning early
        // does not cancel the request; it just goes out without units.
        cruiseFleets.AS_Unlock(fleetId, body);
        if (fleetId != 1 || cruiseFleets.Get(fleetId) is not { } first) return;
        // The units have to be set before DP_SaveUnit, which puts the fleet's units into the same
        // body.
        first.LM_SetFirstFleet();
        first.DP_SaveUnit(body);
    });

    /// <summary>
    /// Sailing and clearing the old enemy share one request, so the server gets both changes
    /// together.
    /// </summary>
    public static KestRequest? CruiseFleets_Sail(DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy) =>
        HoldEnemies(fleet, Queue("cruiseFleets.sail", body =>
        {
            fleet.AS_Sail(body);
            cruiseEnemy.AS_Clear(fleet, body);
        }));

    /// <summary>
    /// The steps run from left to right and stop at the first false, so the rewards come last and
    /// are granted only after the return and the clearing have succeeded.
    /// </summary>
    public static KestRequest? CruiseFleets_Return(DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy, List<IReward>? rewards) =>
        HoldEnemies(fleet, Queue("cruiseFleets.return", body =>
            fleet.AS_Return(body) && cruiseEnemy.AS_Clear(fleet, body) && Grant(rewards, body), Refusal.ErrorRequest));

    /// <summary>
    /// Books the battles used and the lost win points before the enemy is cleared; a refusal by
    /// either leaves the enemy in place.
    /// </summary>
    public static KestRequest? CruiseFleets_GivpUp(DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy, int winPointReduce,
        int battleUseCount) =>
        HoldEnemies(fleet, Queue("cruiseFleets.giveUp", body =>
            fleet.AS_BattleUse(battleUseCount, body) && fleet.AS_WinPointReduce(winPointReduce, body) && cruiseEnemy.AS_Clear(fleet, body),
            Refusal.ErrorRequest));

    public static KestRequest? CruiseFleets_BattlePlayStart(DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy, int fuelCost) =>
        HoldEnemies(fleet, Queue("cruiseFleets.battlePlayStart", body =>
        {
            // Fuel is paid first, then one battle is used up. If either refuses, the state of the
            // battle and the enemy stay untouched.
            if (!PayFuel(fuelCost, body) || !fleet.AS_BattleUse(1, body)) return false;
            fleet.AS_BattlePlaySet(BattlePlayState.Started, body);
            // Copied to the fleet before the branch below, which reads it from there. The fleet
            // thus still knows the kind of battle after the enemy has been cleared.
            fleet.battleIsPVP = cruiseEnemy.isPVP;
            body.Add("isPVP", fleet.battleIsPVP);
            // A PVP enemy gets a record and is not cleared here, while a PVE enemy is cleared at
            // once. The result of the chosen step decides whether the request is made.
            return fleet.battleIsPVP ? cruiseEnemy.AS_PVPRecordAdd(fleet, body) : cruiseEnemy.AS_Clear(fleet, body);
        }, Refusal.NoRequest));

    /// <summary>
    /// Sets the state back to None, the counterpart of the Started that
    /// CruiseFleets_BattlePlayStart sets.
    /// </summary>
    public static KestRequest CruiseFleets_BattlePlayReset(DataCruiseFleet fleet) =>
        Queue("cruiseFleets.battlePlayReset", body => fleet.AS_BattlePlaySet(BattlePlayState.None, body));

    /// <summary>Goes out at once; when nobody is found, the request fails without harm.</summary>
    public static KestRequest CruiseEnemies_PreparePVP(DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy) =>
        Guard() ?? SendParallel("cruiseEnemies.preparePVP", Body(body => cruiseEnemy.RW_PreparePVP(fleet, body)), allowError: true);

    public static KestRequest CruiseEnemies_PreparePVE(
        DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy, QXCruiseMode mode, QXCruiseFleetPVEInfo pve) =>
        Queue("cruiseEnemies.preparePVE", body => cruiseEnemy.AS_PreparePVE(fleet, mode, pve, body));

    public static KestRequest? CruiseEnemies_Clear(DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy) =>
        HoldEnemies(fleet, Queue("cruiseEnemies.clear", body => cruiseEnemy.AS_Clear(fleet, body)));

    /// <summary>
    /// Keeps a fleet from looking for a new enemy until the server has cleared the old one; the search could overtake that.
    /// </summary>
    private static KestRequest? HoldEnemies(DataCruiseFleet fleet, KestRequest? request)
    {
        // A refused request will bring no answer that could release the hold, so the fleet must
        // not be held for it.
        if (request is null or { isError: true }) return request;
        // A counter and not a flag, because several requests may be under way. With a return and a
        // clear pending it stands at 2, and after the first success at 1, so the fleet is still
        // held.
        fleet.lockRefreshEnemy++;
        return request.AddRspSucc(_ => fleet.lockRefreshEnemy--);
    }

    public static KestRequest? Mission_FastFight(
        string mode, int id, int diffcult, string label, int fightCount, List<IReward>? rewards, PlayerItemChange playerItemCost,
        int fuelCost, DtrlPlayerStateGoodLuckBattleDrop? glDrop) =>
        Queue("mission.fastFight", body =>
        {
            body.Add("mission", FightRecord(mode, label, id, diffcult, fightCount));
            // Items and fuel are paid before the counter and the loot, so a refused payment leaves
            // both alone.
            if (!items.AS_Cost(playerItemCost, body) || !PayFuel(fuelCost, body)) return false;
            // Only the mode "Mission" touches the counters here, under the id that GetBigMissionId
            // forms from mode, diffcult and id.
            if (mode == "Mission") missionCounters.AS_Set(QXUtils.GetBigMissionId(mode, diffcult, id), fightCount, body);
            return GrantLoot(rewards, glDrop, body);
        }, Refusal.ErrorRequest);

    /// <summary>Settles battles of a patrol, which count as won.</summary>
    public static KestRequest? Mission_FastFight(
        string mode, int id, int diffcult, string label, int fightCount, List<IReward>? rewards, PlayerItemChange playerItemCost,
        int fuelCost, DataCruiseFleet fleet, int winPointAdd, DtrlPlayerStateGoodLuckBattleDrop? glDrop) =>
        Queue("mission.fastFight", body =>
        {
            body.Add("mission", FightRecord(mode, label, id, diffcult, fightCount));
            // Costs come first, then the fleet's figures, then the loot. fightCount raises both
            // the battles used and the wins, but winPointAdd and fuelCost are passed on as given:
            // with fightCount 3 and winPointAdd 10 the fleet gets 10, not 30. The caller therefore
            // hands in totals.
            return items.AS_Cost(playerItemCost, body)
                && PayFuel(fuelCost, body)
                && fleet.AS_BattleUse(fightCount, body)
                && fleet.AS_WinPointAdd(winPointAdd, body)
                && fleet.AS_WinCountAdd(fightCount, body)
                && GrantLoot(rewards, glDrop, body);
        }, Refusal.ErrorRequest);

    private static Json FightRecord(string mode, string label, int id, int diffcult, int fightCount) =>
        new() { { "mode", mode }, { "label", label }, { "id", id }, { "diffcult", diffcult }, { "fightCount", fightCount } };

    /// <summary>
    /// Good luck is optional, and a null glDrop leaves its field out of the body. The result is
    /// that of Grant alone, and as the last step of both settlements it decides whether they go
    /// through.
    /// </summary>
    private static bool GrantLoot(List<IReward>? rewards, DtrlPlayerStateGoodLuckBattleDrop? glDrop, Json body)
    {
        if (glDrop is not null)
        {
            // The count is read before AS_SetState is called, so the body holds the value from
            // before that step.
            body.Add("goodLuck", glDrop.GetGoodLuckCount());
            glDrop.AS_SetState(body);
        }
        return Grant(rewards, body);
    }

    public static KestRequest P5v5Fleet_Refresh(DataP5v5Fleet fleet, DateTime refreshTime) =>
        Queue("p5v5Fleet.refresh", body => fleet.AS_Refresh(refreshTime, body));

    public static KestRequest P5v5Fleet_BattlePlayReset(DataP5v5Fleet fleet) =>
        Queue("p5v5Fleet.battlePlayReset", body => fleet.AS_BattlePlayReset(body));

    /// <summary>When nobody is found the request fails without harm, and the caller rolls both steps back.</summary>
    public static KestRequest? P5v5Fleet_BattlePlayStart(DataP5v5Fleet fleet) =>
        Queue("p5v5Fleet.battlePlayStart", body => fleet.AS_BattleUse(body) && fleet.AS_BattlePlayStart(body), Refusal.ErrorRequest)
            ?.AllowError(true);

    /// <summary>
    /// Passes force: false, in contrast to ChangePublishing, which forces the units into its
    /// request.
    /// </summary>
    public static KestRequest P5v5Fleet_PushUnit(List<DataP5v5Fleet> fleets) =>
        Queue("p5v5Fleet.pushUnit", body => fleets.ForEach(fleet => fleet.DP_SaveUnit(body, force: false)));

    public static KestRequest P5v5Fleet_PushScore(List<DataP5v5Fleet> fleets, bool useScoreCache) =>
        Queue("p5v5Fleet.pushScore", body => fleets.ForEach(fleet => fleet.DP_SaveScore(body, useScoreCache)));

    /// <summary>
    /// Publishing and unpublishing differ only in event name and in the change that is handed over;
    /// ChangePublishing does the rest.
    /// </summary>
    public static KestRequest P5v5Fleet_Publish(DataP5v5Fleet fleet, bool refresh) =>
        ChangePublishing("p5v5Fleet.publish", fleet, refresh, fleet.AS_Publish);

    public static KestRequest P5v5Fleet_Unpublish(DataP5v5Fleet fleet, bool refresh) =>
        ChangePublishing("p5v5Fleet.unpublish", fleet, refresh, fleet.AS_Unpublish);

    private static KestRequest ChangePublishing(string eventName, DataP5v5Fleet fleet, bool refresh, Func<Json, bool> change) =>
        Queue(eventName, body =>
        {
            // The refresh has to come first, so that the publishing step works on the refreshed
            // fleet. It uses the network time, not the clock of the device.
            if (refresh) fleet.AS_Refresh(KestNetworkTime.time, body);
            // The result is not looked at: the units are saved and the request is queued whatever
            // the change returns.
            change(body);
            fleet.DP_SaveUnit(body, force: true);
        });
}
