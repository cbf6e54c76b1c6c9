/*
 * Gives the base screen the names of both cruise fleets and makes the current screen reachable
 * through instance.
 */
namespace Game;

/// <summary>The screen of a cruise battle.</summary>
public sealed class QXBattleCruisePlayUI : FleetBattlePlayUI
{
    public static QXBattleCruisePlayUI? instance { get => field.Living(); private set; }

    protected override (string own, string enemy) fleetNames =>
        (NameOf(QXBattle.player0!, QXGlobalBattleCruise.player0FleetId), NameOf(QXBattle.player1!, QXGlobalBattleCruise.player1FleetId));

    protected override void OnCreate()
    {
        // Set first, so that whatever base.OnCreate runs already finds the screen.
        instance = this;
        base.OnCreate();
    }

    /// <summary>
    /// The player must own a cruise fleet with this id.
    /// </summary>
    private static string NameOf(PlayerData player, int fleetId) =>
        QXUtils.GetCruiseFleetNameWithUserName(player.cruiseFleets!.Get(fleetId)!, player);
}
