namespace ClientTests;

internal static class LobbySamples
{
    [Sample]
    private static void Home() => Lobby.Open();

    [Sample]
    private static void Menu()
    {
        Lobby.Open();
        Finger.Click("MenuButton");
        Finger.Run(0.5f);
    }
}
