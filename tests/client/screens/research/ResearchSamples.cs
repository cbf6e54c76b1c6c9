/*
 * Shows the research page untouched, while learning and with a node out of reach, each from its
 * own progress string, and the markers on the ships page.
 */
namespace ClientTests;

internal static class ResearchSamples
{
    [Sample]
    private static void Untouched() => ResearchTests.Open("");

    [Sample]
    private static void Markers()
    {
        Lobby.Open("FleetInUse", prepare: Admiral.Prepare);
        Finger.Click("ShipsTab");
        Finger.Run(0.5f);
    }

    [Sample]
    private static void Learning()
    {
        ResearchTests.Open("5320300010003");
        Finger.Click("Nodes/CommonBuildPointRecoverAdd");
    }

    [Sample]
    private static void OutOfReach()
    {
        ResearchTests.Open("53");
        Finger.Click("Nodes/CritAttackAddPercent");
    }
}
