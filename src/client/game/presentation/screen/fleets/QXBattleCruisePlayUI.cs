/*
 * Gives the base screen both fleet names, each built from a player and the id of a cruise fleet
 * that this player must own.
 */
namespace Game;

/// <summary>The screen of a cruise battle.</summary>
public sealed class QXBattleCruisePlayUI : FleetBattlePlayUI
{
    protected override (string own, string enemy) fleetNames =>
        (NameOf(QXBattle.player0!, QXGlobalBattleCruise.player0FleetId), NameOf(QXBattle.player1!, QXGlobalBattleCruise.player1FleetId));

    private static string NameOf(PlayerData player, int fleetId) =>
        QXUtils.GetCruiseFleetNameWithUserName(player.cruiseFleets!.Get(fleetId)!, player);
}
