/*
 * Builds a fleet's display name from two parts: OwnerOf tells whose it is, FleetName what it is
 * called. The public methods differ in whether and how they join the two. All depend on the
 * player's type, as the main user's nickname comes from QXWorldData and another player's from
 * playerBase.
 */
namespace Game;

/// <content>The names of fleets. A player's fleet is called after its first custom unit, the computer's after its kind.</content>
public static partial class QXUtils
{
    private const string cruiseTexts = "CruiseMisc";

    /// <summary>In two lines, the owner in small letters above; the own fleet needs no owner.</summary>
    public static string GetCruiseFleetName2l(DataCruiseFleet fleet, PlayerData player) => player.playerType == PlayerType.MainUser
        ? FleetName(fleet, player)
        : $"{GetFontSizeStr(OwnerOf(fleet, player), QXConst.uiFontSizeVerySmall)}\n{FleetName(fleet, player)}";

    public static string GetCruiseFleetNameWithUserName(DataCruiseFleet fleet, PlayerData player) =>
        $"{OwnerOf(fleet, player)} {FleetName(fleet, player)}";

    /// <summary>
    /// A computer's fleet keeps its owner text even here; for people only the fleet's own name
    /// remains.
    /// </summary>
    public static string GetCruiseFleetName_FleetNameOnly(DataCruiseFleet fleet, PlayerData player) =>
        player.playerType == PlayerType.Computer ? GetCruiseFleetNameWithUserName(fleet, player) : FleetName(fleet, player);

    public static string GetP5v5FleetName(int fleetId, PlayerData player) => NickNameOf(player);

    /// <summary>
    /// Without a playerBase the name is empty, not null.
    /// </summary>
    private static string NickNameOf(PlayerData player) =>
        player.playerType == PlayerType.MainUser ? QXWorldData.user.nickName : player.playerBase?.nickName ?? "";

    private static string OwnerOf(DataCruiseFleet fleet, PlayerData player) => player.playerType == PlayerType.Computer
        ? KestLocalization.Get(cruiseTexts, fleet.fleetMode == QXCruiseMode.Boss ? "Boss" : "PVE")
        : NickNameOf(player);

    private static string FleetName(DataCruiseFleet fleet, PlayerData player)
    {
        if (player.playerType == PlayerType.Computer) return KestLocalization.Get("CruiseFleetPVETypeName", fleet.name);
        // An id of 0 marks an empty slot, and Find also returns 0 when nothing matches, so one
        // test below covers both.
        var flagshipId = fleet.customUnits.Find(id => id != 0);
        // Without a flagship, its record or a nickname for it, the text for an unnamed fleet is
        // used.
        return flagshipId != 0 && player.customUnits?.Get(flagshipId) is { nickName: not "" and var name }
            ? KestLocalization.FormatType(cruiseTexts, "FleetNameTextFormat", name)
            : KestLocalization.Get(cruiseTexts, "FleetNameNoSet");
    }
}
