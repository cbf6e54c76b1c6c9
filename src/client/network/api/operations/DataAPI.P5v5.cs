/*
 * Builds the requests of the five against five fleets: refreshing, starting and resetting a
 * battle, saving units and scores, and publishing. The fleet makes its own changes and writes them
 * into the body. Starting a battle is the one operation here that can be refused on the client,
 * and its request tolerates an error from the server.
 */
using static Game.QXWorldData;

namespace Game;

/// <content>Fleets of five against five.</content>
public static partial class DataAPI
{
    public static KestRequest P5v5Fleet_Refresh(DataP5v5Fleet fleet, DateTime refreshTime) =>
        Queue("p5v5Fleet.refresh", body => fleet.AS_Refresh(refreshTime, body));

    public static KestRequest P5v5Fleet_BattlePlayReset(DataP5v5Fleet fleet) =>
        Queue("p5v5Fleet.battlePlayReset", body => fleet.AS_BattlePlayReset(body));

    /// <summary>When nobody is found the request fails without harm, and the caller rolls both steps back.</summary>
    public static KestRequest? P5v5Fleet_BattlePlayStart(DataP5v5Fleet fleet) =>
        Queue("p5v5Fleet.battlePlayStart", body => fleet.AS_BattleUse(body) && fleet.AS_BattlePlayStart(body), Refusal.ErrorRequest)
            ?.AllowError(true);

    /// <summary>
    /// Unforced, unlike the save in ChangePublishing, which passes force: true.
    /// </summary>
    public static KestRequest P5v5Fleet_PushUnit(List<DataP5v5Fleet> fleets) =>
        Queue("p5v5Fleet.pushUnit", body => fleets.ForEach(fleet => fleet.DP_SaveUnit(body, force: false)));

    public static KestRequest P5v5Fleet_PushScore(List<DataP5v5Fleet> fleets, bool useScoreCache) =>
        Queue("p5v5Fleet.pushScore", body => fleets.ForEach(fleet => fleet.DP_SaveScore(body, useScoreCache)));

    public static KestRequest P5v5Fleet_Publish(DataP5v5Fleet fleet, bool refresh) =>
        ChangePublishing("p5v5Fleet.publish", fleet, refresh, fleet.AS_Publish);

    public static KestRequest P5v5Fleet_Unpublish(DataP5v5Fleet fleet, bool refresh) =>
        ChangePublishing("p5v5Fleet.unpublish", fleet, refresh, fleet.AS_Unpublish);

    private static KestRequest ChangePublishing(string eventName, DataP5v5Fleet fleet, bool refresh, Func<Json, bool> change) =>
        Queue(eventName, body =>
        {
            // Comes first, so that publishing or unpublishing works on the refreshed fleet, and
            // uses network time. Refresh, change and units travel in one body, so the server gets
            // them as one request.
            if (refresh) fleet.AS_Refresh(KestNetworkTime.time, body);
            change(body);
            fleet.DP_SaveUnit(body, force: true);
        });
}
