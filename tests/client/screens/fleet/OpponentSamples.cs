/*
 * Pictures the box that opens when a ship of an opponent is tapped. Click builds a computer player
 * and lets the given function add a ship to him and return the entry for it. It then taps a card
 * made for that entry, so no battle or enemy page is needed. The same ship is shown for a cruise
 * and for a mission, as the card is told which of them it belongs to.
 */
namespace ClientTests;

internal static class OpponentSamples
{
    [Sample]
    private static void Enemy() => Click(Cruiser);

    [Sample]
    private static void EnemyOfAMission() => Click(Cruiser, isCruiseMode: false);

    [Sample]
    private static void EnemyOfParts() => Click(ShipOfParts);

    [Sample]
    private static void EnemyOfPartsInAMission() => Click(ShipOfParts, isCruiseMode: false);

    /// <summary>
    /// Loads the player's own stored role into the opponent, which gives him a design to show. The
    /// source list has to be loaded after the player, since the design is taken from it, and the
    /// role must hold at least one.
    /// </summary>
    [Sample]
    private static void Design() => Click(rival =>
    {
        rival.LoadPlayer(Session.stored);
        rival.LoadSourceList();
        return rival.sourceList!.customUnits[0];
    });

    [Sample]
    private static void Pilots()
    {
        Click(rival =>
        {
            rival.LoadPlayer(Session.stored);
            return new(null, rival, GenericType.Unit, "Human_Medic");
        });
        Finger.Click("DriverView");
        Finger.Run(0.5f);
    }

    private static QX2GenericSource Cruiser(PlayerData computer)
    {
        computer.units!.AddInList(new DataGenericUnitEx(PlayerType.Computer) { name = "Alien_Cruiser", level = 3 });
        return new(null, computer, GenericType.Unit, "Alien_Cruiser");
    }

    private static QX2GenericSource ShipOfParts(PlayerData computer)
    {
        computer.prefabUnits!.GetOrCreate(computer, "Alien_AScar_M", 3, 0);
        return new(null, computer, "Alien_AScar_M");
    }

    /// <summary>
    /// The default computer is loaded before entryOf runs, because the functions add to lists such
    /// as units that have to exist by then.
    /// </summary>
    private static void Click(Func<PlayerData, QX2GenericSource> entryOf, bool isCruiseMode = true)
    {
        Lobby.Open(prepare: Admiral.Prepare);
        var opponent = new PlayerData();
        opponent.LoadDefaultComputer(1, 2);
        var card = SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Catalogue/GridButton")!, QXLobbyMain.ui.sceneObject);
        card.uiRect!.anchoredPosition = new Vector2(0, 600);
        card.Get<GenericUnitGridButton>()!.Show(entryOf(opponent), isCruiseMode, null, null);
        Finger.Click(card);
        Finger.Run(0.5f);
    }
}
