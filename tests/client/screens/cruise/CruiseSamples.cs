/*
 * Brings the cruise page, its dialogs and the ends of its battles into view for pictures. The role
 * is prepared before the lobby opens, as in port, at sea or raided, and clicks lead on from there.
 * Some samples build on others: they call one and continue on the screen it leaves open.
 */
namespace ClientTests;

internal static class CruiseSamples
{
    [Sample]
    private static void InPort() => Lobby.Open("Cruise", prepare: Patrol.InPort);

    [Sample]
    private static void Editor() => Lobby.Open("Cruise", QXCruisePage.SubLabel_CruiseFleetEdit, 1, Patrol.InPort);

    [Sample]
    private static void Giant()
    {
        Patrol.Meet(QXCruiseMode.Boss);
        Finger.Run(9);
    }

    [Sample]
    private static void Commander() => Patrol.Meet(QXCruiseMode.PVP);

    [Sample]
    private static void Help()
    {
        InPort();
        Finger.Click("View/Help");
    }

    [Sample]
    private static void Fleets()
    {
        Lobby.Open("Cruise", prepare: role =>
        {
            Patrol.AtSea(role);
            // Applied after AtSea, so that it changes the fleet as that step left it.
            Patrol.FleetOf(role).Set("b", 0);
        });
        Finger.Click("AllFleets");
        Finger.Click("Row1/Orders");
        Finger.Run(0.5f);
    }

    [Sample]
    private static void FastFight()
    {
        Patrol.Meet(QXCruiseMode.Normal);
        Patrol.MeetOnly(QXCruiseMode.PVP);
        Finger.Click("AtSea/FastFight");
        Finger.Run(2);
    }

    [Sample]
    private static void Notices()
    {
        Lobby.Open("Cruise", prepare: Patrol.Raided);
        Finger.Run(2);
    }

    [Sample]
    private static void Records()
    {
        // The notice lies over the page, so it is closed by its button before the records are
        // opened.
        Notices();
        Finger.Click("MessageBoxCruisePVPDefenceNotice/Done");
        Finger.Click("View/Records");
        Finger.Run(2);
    }

    [Sample]
    private static void Won()
    {
        Patrol.Meet(QXCruiseMode.Normal);
        // The battle is decided as soon as it has begun, since only the screen after it matters.
        Patrol.Fight().safeBox.GameWin(0);
        Finger.Find("BattleCruiseWinUI/Back");
        Finger.Run(1);
    }

    [Sample]
    private static void Lost()
    {
        Patrol.Meet(QXCruiseMode.PVP);
        Patrol.Fight().GameLose(0);
        Finger.Find("BattleCruiseLoseUI/Back");
        Finger.Run(1);
    }

    [Sample]
    private static void LastAttack()
    {
        // Ends on the screen of the defeat, whose Back button leads to the page that is wanted
        // here.
        Lost();
        Finger.Click("BattleCruiseLoseUI/Back");
        Patrol.AwaitPage();
    }
}
