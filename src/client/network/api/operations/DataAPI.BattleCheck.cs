/*
 * Builds the load tasks that compare local data with the server's before a battle, and the
 * requests that pull a battle's data. AddNextCheck picks one slice by battleCheckCounter, which
 * all battle modes share, and CheckTask wraps it with the function that compares the answer. The
 * pull methods use no slices: they queue one request that names all the units and parts of a
 * fleet.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>Asking the server for what a battle is built from. Each battle checks one slice of it, the next battle the next.</content>
public static partial class DataAPI
{
    /// <summary>
    /// A class can have only one static constructor, all its partial declarations included, so any
    /// further reset of DataAPI's state has to join this one.
    /// </summary>
    static DataAPI() => Engine.OnReset(() => battleCheckCounter = 0);

    /// <summary>
    /// Can be set from outside, but must not be negative: the remainder would be negative too and
    /// fail as an index.
    /// </summary>
    public static int battleCheckCounter { get; set; }

    private static DataCruiseFleet? cruiseFleetInBattle => cruiseFleets.Get(QXGlobalBattleCruise.player0FleetId);

    public static void CreateBattleCheckTask(LoadTaskQueue queue) =>
        AddNextCheck(queue, fleetInUse, PartsCheck, CustomUnitsCheck, GenericUnitsCheck, CommonCheck);

    public static void CreateBattleCruiseCheckTask(LoadTaskQueue queue) =>
        AddNextCheck(queue, cruiseFleetInBattle, PartsCheck, CustomUnitsCheck, GenericUnitsCheck, CommonCheck);

    /// <summary>
    /// Has three slices where the other modes have four, as generic units are not checked.
    /// </summary>
    public static void CreateBattleP5v5CheckTask(LoadTaskQueue queue) =>
        AddNextCheck(queue, p5v5Fleets.Get(QXGlobalBattleP5v5.player0FleetId), PartsCheck, CustomUnitsCheck, CommonCheck);

    public static KestRequest BattleCheck_Pull() => PullBattleData(fleetInUse);

    /// <summary>
    /// Without a fleet nothing is queued and the caller gets a failed request.
    /// </summary>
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
        // The remainder is needed because modes differ in length: a counter left at 3 by a
        // four-slice mode picks slice 0 of three here, and the next value is 1.
        var slice = battleCheckCounter % slices.Length;
        battleCheckCounter = (slice + 1) % slices.Length;
        // A missing fleet yields a task whose function returns false. The counter has moved on
        // even then.
        queue.AddTask(fleet is null ? new LoadTaskSimpleSync("FindFleetOfBattle", () => false) : slices[slice](fleet));
    }

    private static LoadTaskRequest PartsCheck(IFleet fleet) =>
        CheckTask("dataPull.parts_sp", body => body.Add("partIds", fleet.GetCustomUnitPartIds().ToJson()), parts.CheckData);

    private static LoadTaskRequest CustomUnitsCheck(IFleet fleet) =>
        CheckTask("dataPull.customUnits_sp", body => body.Add("customUnitIds", fleet.GetCustomUnitIds().ToJson()), customUnits.CheckData);

    private static LoadTaskRequest GenericUnitsCheck(IFleet fleet) =>
        CheckTask("dataPull.genericUnits_sp", body => body.Add("unitNames", fleet.GetUnitNames().ToJson()), units.CheckData);

    /// <summary>
    /// Takes a fleet only to fit the slice signature; the data compared doesn't depend on it.
    /// </summary>
    private static LoadTaskRequest CommonCheck(IFleet _) => CheckTask("dataPull.battleCheckCommon", null, request =>
    {
        playerBase.CheckData(request);
        talentTech.CheckData(request);
    });

    /// <summary>
    /// The body is built when the task asks for it, not here, so the fleet's ids are read at that
    /// moment.
    /// </summary>
    private static LoadTaskRequest CheckTask(string eventName, Action<Json>? ask, Action<IKestRequest> compare) =>
        new(GameClient.IOClient, eventName, () => Body(ask), compare);
}
