namespace ClientTests;

internal static class LobbySamples
{
    [Sample]
    private static void Home() => Lobby.Open();

    [Sample]
    private static void Menu()
    {
        Lobby.Open(prepare: Stocked.Prepare);
        Finger.Click("MenuButton");
        Finger.Run(0.5f);
    }

    [Sample]
    private static void More() => Lobby.OpenMore();

    [Sample]
    private static void Options()
    {
        Lobby.OpenMore("Option");
        Finger.Click("Languages");
    }

    [Sample]
    private static void DisplayOptions()
    {
        Lobby.OpenMore("Option");
        Finger.Click("Display");
    }

    [Sample]
    private static void Codex() => Lobby.Open("Book");

    [Sample]
    private static void CodexOfShips() => Lobby.Open("Book", "BookShips");

    [Sample]
    private static void TappedStation()
    {
        Lobby.Open();
        Finger.Click("Ring/Hull");
    }

    [Sample]
    private static void EmptyHold() => Lobby.Open("Item");

    [Sample]
    private static void Hold() => Lobby.Open("Item", prepare: Stocked.Prepare);

    [Sample]
    private static void OpenedChests()
    {
        Hold();
        Finger.Click("List/PartChest");
        Finger.Click("UseMany");
        Finger.Run(2);
    }

    [Sample]
    private static void ShopChests() => Lobby.Open("Shop", prepare: Stocked.Prepare);

    [Sample]
    private static void ShopMedals() => Lobby.Open("ShopCruise");

    [Sample]
    private static void ShopQuestion()
    {
        Lobby.Open("Shop", "Supplies");
        Finger.Click("Fuel/Buy");
    }

    [Sample]
    private static void Mailbox() => Lobby.Open("Mail", prepare: Stocked.Prepare);
}
