/*
 * Passes news of changed parts and units on to the Lua scripts. Each method hands a fixed event
 * name and its own arguments to KestLuaClient.Announce and does nothing more: it neither changes
 * the lists nor waits for an answer. Callers therefore have to change the data themselves.
 */
namespace Game;

/// <content>What the scripts are told when parts and units change.</content>
public static partial class QXWorldData
{
    public static void Call_QXWorldData2_OnPartAdd(DataPart[] parts) =>
        KestLuaClient.Announce("QXWorldData2.OnPartAdd", parts);

    /// <summary>
    /// Has an event name of its own, so that listeners can tell parts taken back from parts gained.
    /// </summary>
    public static void Call_QXWorldData2_OnPartAdd_Rollback(DataPart[] parts) =>
        KestLuaClient.Announce("QXWorldData2.OnPartAdd_Rollback", parts);

    /// <summary>
    /// The array may hold nulls, so a listener has to expect gaps; the lengths of the two arrays
    /// aren't compared here.
    /// </summary>
    public static void Call_QXWorldData2_OnPartLevelUp(DataPart?[] parts, int[] levelAdds) =>
        KestLuaClient.Announce("QXWorldData2.OnPartLevelUp", parts, levelAdds);

    public static void Call_QXWorldData2_OnPartStarUp(DataPart part, int starAdd) =>
        KestLuaClient.Announce("QXWorldData2.OnPartStarUp", part, starAdd);

    public static void Call_QXWorldData2_OnPartCost(DataPart[] parts, string costType) =>
        KestLuaClient.Announce("QXWorldData2.OnPartCost", parts, costType);

    /// <summary>
    /// Carries only the parts: the costType given to OnPartCost isn't repeated.
    /// </summary>
    public static void Call_QXWorldData2_OnPartCost_Rollback(DataPart[] parts) =>
        KestLuaClient.Announce("QXWorldData2.OnPartCost_Rollback", parts);

    /// <summary>
    /// Tells the scripts only. The fleets learn of changed units through OnCustomUnitChange, which
    /// is a separate call.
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
}
