/*
 * Passes refreshes on to its fleets and gathers those with changed units or scores for a push
 * through DataAPI.
 */
namespace Game;

/// <summary>The five-versus-five fleets of a participant.</summary>
public class DataP5v5FleetList() : DataFleetList<DataP5v5Fleet>(dataTarget)
{
    public const string dataTarget = "p5v5Fleets";

    /// <summary>
    /// The flag is static and outlives any list, so an engine reset has to put it back to false.
    /// </summary>
    static DataP5v5FleetList() => Engine.OnReset(() => serverStateWeekGenericSettle = false);

    /// <summary>The server is settling the week; scripts set it.</summary>
    public static bool serverStateWeekGenericSettle { get; set; }

    public static bool isInSettle => serverStateWeekGenericSettle;

    /// <summary>
    /// Places without a fleet hold null and are skipped.
    /// </summary>
    public void DTRL_Refresh() => fleets.ForEach(fleet => fleet?.DTRL_Refresh());
    public void DTRL_LazyPush() => SendAll(fleet => fleet.dirtyUnit, DataAPI.P5v5Fleet_PushUnit);

    public void DTRL_LazyPushScore(bool useScoreCache) =>
        SendAll(fleet => fleet.dirtyScore, changed => DataAPI.P5v5Fleet_PushScore(changed, useScoreCache));

    protected override DataP5v5Fleet Make(Json record) => new(record);
}
