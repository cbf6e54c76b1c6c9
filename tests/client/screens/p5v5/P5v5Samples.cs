/*
 * Shows the page of five against five in its states, from an empty fleet to the list of records.
 * Arena does the work: Open writes the fleet into the role and opens the page, and Attack, Fight
 * and CloseResultBox carry a battle through. Records builds on Won.
 */
namespace ClientTests;

internal static class P5v5Samples
{
    /// <summary>
    /// The index is the slot and the value the number of a design, 0 for an empty slot: slots 2 and
    /// 3 stay empty here.
    /// </summary>
    private static readonly int[] ships = [3, 1, 0, 0, 2, 4];

    [Sample]
    private static void Empty() => Arena.Open([]);

    [Sample]
    private static void Published()
    {
        Arena.Open(ships);
        Finger.Run(6);
    }

    [Sample]
    private static void Attacks()
    {
        Arena.Open(ships, Arena.Raided);
        Finger.Run(2);
    }

    [Sample]
    private static void ExtraBattle() => Arena.Open(ships, Arena.HasAttacked(5, bills: 100));

    [Sample]
    private static void Editor()
    {
        Arena.Open(ships);
        Finger.Click("P5v5/Published/Edit");
        Lobby.Settle();
    }

    [Sample]
    private static void Help()
    {
        Arena.Open(ships);
        Finger.Click("P5v5/Help");
        Finger.Run(1);
    }

    [Sample]
    private static void Battle()
    {
        Arena.Open(ships);
        Arena.Attack();
        Finger.Run(7);
    }

    [Sample]
    private static void Won()
    {
        Arena.Open(ships);
        Arena.Fight(isWon: true);
    }

    [Sample]
    private static void Lost()
    {
        Arena.Open(ships);
        Arena.Fight(isWon: false);
    }

    [Sample]
    private static void Records()
    {
        Won();
        // The result box is closed after each fight, so that the page beneath can be clicked
        // again; the list then holds a victory and a defeat.
        Arena.CloseResultBox();
        Arena.Fight(isWon: false);
        Arena.CloseResultBox();
        Finger.Click("P5v5/Records");
        Finger.Run(1);
    }
}
