/*
 * Pictures the lobby's guide at chosen steps. Each sample opens a page as a new player with a
 * given number of missions behind him, and StopAt then does what the guide asks until the wanted
 * step is reached.
 */
namespace ClientTests;

internal static class LobbyGuideSamples
{
    [Sample]
    private static void Chapter()
    {
        NewPlayerTests.Open("World", missions: 0);
        StopAt("FirstChapter.2");
    }

    [Sample]
    private static void OwnShip()
    {
        NewPlayerTests.Open("Chapter1", missions: 0, role => role["fleetInUse"]!.Set("customUnits", Json.Parse("[0, 0, 0]")), "M1T");
        StopAt("FleetCustomUse.1");
    }

    [Sample]
    private static void Start()
    {
        NewPlayerTests.Open("Chapter1", missions: 0);
        StopAt("Mission1Start.1");
    }

    [Sample]
    private static void Upgrade()
    {
        NewPlayerTests.Open("Base", missions: 2, unlearnt: "FIU");
        StopAt("FirstUpgrade.3");
    }

    /// <summary>
    /// The step has to lie ahead of the player, as the guide is only followed forwards.
    /// </summary>
    private static void StopAt(string step)
    {
        Novice.FollowUntil(() => Novice.step == step);
        Finger.Run(1);
    }
}
