/*
 * Pictures the tutorial battles by playing them up to a named stage or event with the helpers of
 * TutorialTests, then stopping there.
 */
namespace ClientTests;

internal static class TutorialSamples
{
    [Sample]
    private static void Ships()
    {
        TutorialTests.Begin("METutorial_N1");
        TutorialTests.RunUntilStage("Tutorial1Introduce");
        Finger.Run(1);
    }

    [Sample]
    private static void Dragging()
    {
        TutorialTests.Begin("METutorial_N1");
        TutorialTests.RunUntilStage("TutorialBuildUnit");
        Finger.Run(0.1f);
    }

    /// <summary>
    /// Opens the quitting question directly over a quiet mission battle, so no tutorial has to be
    /// played for it.
    /// </summary>
    [Sample]
    private static void Leaving()
    {
        MissionBattle.BeginQuiet();
        Stage.Dialog("MessageBoxQuitTutorialBattle");
    }

    [Sample]
    private static void PopUp()
    {
        TutorialTests.Begin("METutorial_Mission4");
        TutorialTests.RunUntil(() => Finger.Sees("Quest_Quicken"));
    }

    [Sample]
    private static void Nest() => TutorialTests.ReachNest();
}
