/*
 * Pictures the endless mode on a first visit and in mid-run, where a run is set up before its page
 * is shown.
 */
namespace ClientTests;

internal static class EndlessSamples
{
    [Sample]
    private static void FirstVisit() => Lobby.Open("Endless");

    [Sample]
    private static void Running()
    {
        Lobby.Open();
        EndlessTests.Reach(13, best: 42);
        // Set before the page opens, so that its introductory dialog does not cover the picture.
        QXProgressSetting.instance.endlessDialogShown = true;
        Lobby.Show("Endless");
        Finger.Run(12);
    }

    [Sample]
    private static void Help()
    {
        Running();
        Finger.Click("Endless/Help");
        Finger.Run(1);
    }
}
