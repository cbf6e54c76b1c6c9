/*
 * Gives the base screen both fleet names, each looked up by fleet id and player, and publishes
 * itself as instance before the base sets up.
 */
namespace Game;

/// <summary>The screen of a five-versus-five battle.</summary>
public sealed class QXBattleP5v5PlayUI : FleetBattlePlayUI
{
    public static QXBattleP5v5PlayUI? instance { get => field.Living(); private set; }

    protected override (string own, string enemy) fleetNames => (
        QXUtils.GetP5v5FleetName(QXGlobalBattleP5v5.player0FleetId, QXBattle.player0!),
        QXUtils.GetP5v5FleetName(QXGlobalBattleP5v5.player1FleetId, QXBattle.player1!));

    protected override void OnCreate()
    {
        instance = this;
        base.OnCreate();
    }
}
