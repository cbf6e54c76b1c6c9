namespace ClientTests;

internal static class OpponentSamples
{
    [Sample]
    private static void Enemy() => Click(computer =>
    {
        computer.units!.AddInList(new DataGenericUnitEx(PlayerType.Computer) { name = "Alien_Cruiser", level = 3 });
        return new(null, computer, GenericType.Unit, "Alien_Cruiser");
    });

    [Sample]
    private static void EnemyOfParts() => Click(computer =>
    {
        computer.prefabUnits!.GetOrCreate(computer, "Alien_AScar_M", 3, 0);
        return new(null, computer, "Alien_AScar_M");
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

    private static void Click(Func<PlayerData, QX2GenericSource> entryOf)
    {
        Lobby.Open(prepare: Admiral.Prepare);
        var opponent = new PlayerData();
        opponent.LoadDefaultComputer(1, 2);
        var card = SceneObject.Instantiate(Assets.Load<SceneObject>("GUI/Catalogue/GridButton")!, QXLobbyMain.ui.sceneObject);
        card.uiRect!.anchoredPosition = new Vector2(0, 600);
        card.Get<GenericUnitGridButton>()!.Show(entryOf(opponent), isCruiseMode: true, null, null);
        Finger.Click(card);
        Finger.Run(0.5f);
    }
}
