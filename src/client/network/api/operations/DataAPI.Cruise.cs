/*
 * Builds the requests of cruise fleets: a method hands Queue an event name and a delegate that
 * changes fleet and enemy and writes the changes into one body. Delegates without a result cannot
 * refuse; those that return a bool stop at the first step that gives false, and a Refusal says how
 * that is answered. Sailing, returning, giving up, starting a battle and clearing an enemy also
 * pass through HoldEnemies, which counts them in the fleet's lockRefreshEnemy. Preparing a PVP
 * enemy goes past the queue and is sent in parallel.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>Cruise fleets and their enemies.</content>
public static partial class DataAPI
{
    /// <summary>
    /// The fleets share one body, so a list of three makes one request; an empty list is queued as
    /// well.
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
        cruiseFleets.AS_Unlock(fleetId, body);
        // The steps below are for fleet 1 alone. The lookup follows the unlock, and
        // LM_SetFirstFleet has to run before DP_SaveUnit, or the save would go out without what it
        // sets.
        if (fleetId != 1 || cruiseFleets.Get(fleetId) is not { } first) return;
        first.LM_SetFirstFleet();
        first.DP_SaveUnit(body);
    });

    public static KestRequest? CruiseFleets_Sail(DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy) =>
        HoldEnemies(fleet, Queue("cruiseFleets.sail", body =>
        {
            fleet.AS_Sail(body);
            cruiseEnemy.AS_Clear(fleet, body);
        }));

    public static KestRequest? CruiseFleets_Return(DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy, List<IReward>? rewards) =>
        HoldEnemies(fleet, Queue("cruiseFleets.return", body =>
            fleet.AS_Return(body) && cruiseEnemy.AS_Clear(fleet, body) && Grant(rewards, body), Refusal.ErrorRequest));

    public static KestRequest? CruiseFleets_GivpUp(DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy, int winPointReduce,
        int battleUseCount) =>
        HoldEnemies(fleet, Queue("cruiseFleets.giveUp", body =>
            fleet.AS_BattleUse(battleUseCount, body) && fleet.AS_WinPointReduce(winPointReduce, body) && cruiseEnemy.AS_Clear(fleet, body),
            Refusal.ErrorRequest));

    public static KestRequest? CruiseFleets_BattlePlayStart(DataCruiseFleet fleet, DataCruiseEnemy cruiseEnemy, int fuelCost) =>
        HoldEnemies(fleet, Queue("cruiseFleets.battlePlayStart", body =>
        {
            // A fuel cost of 0 passes PayFuel without touching playerInfo. When either step gives
            // false, the play state and battleIsPVP stay as they were.
            if (!PayFuel(fuelCost, body) || !fleet.AS_BattleUse(1, body)) return false;
            fleet.AS_BattlePlaySet(BattlePlayState.Started, body);
            // Copied to the fleet before AS_Clear can run on the enemy, so that the kind of battle
            // is still known afterwards.
            fleet.battleIsPVP = cruiseEnemy.isPVP;
            body.Add("isPVP", fleet.battleIsPVP);
            // A PVP enemy is recorded and not cleared here; a PVE enemy is cleared at once.
            return fleet.battleIsPVP ? cruiseEnemy.AS_PVPRecordAdd(fleet, body) : cruiseEnemy.AS_Clear(fleet, body);
        }, Refusal.NoRequest));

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
        // A null or failed request must not raise the count, since the callback that lowers it is
        // tied to success.
        if (request is null or { isError: true }) return request;
        // A count and not a flag, because requests can overlap: sailing and then returning raise
        // it from 0 to 2, and the first good answer leaves 1, so the fleet stays held until the
        // second.
        fleet.lockRefreshEnemy++;
        return request.AddRspSucc(_ => fleet.lockRefreshEnemy--);
    }
}
