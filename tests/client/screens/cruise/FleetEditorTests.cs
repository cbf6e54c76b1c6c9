/*
 * Drags ships onto the slots of the fleet editor as a player would, and compares the result with
 * what the server has stored or with the fleet the client holds. Each test opens the editor
 * through the same helper, on a role that is in port and may be changed further.
 */
namespace ClientTests;

/// <summary>Fitting out a cruise fleet in the editor.</summary>
public sealed class FleetEditorTests
{
    /// <summary>
    /// Looked up anew at each use, so a check after a drag sees the server's present state.
    /// </summary>
    private static Json storedFleet => Patrol.FleetOf(Session.stored);

    [Fact]
    public void DragsFillSwapAndEmptySlotsAndReachTheServer()
    {
        Open();
        Finger.Click("ShipsTab");
        Drag("Human_Medic", "Editor/Rear");
        Drag("Human_Cruiser", "Editor/LeftWing");
        Drag("Human_Fighter", "Editor/Others");
        Drag("Human_Medic", "Editor/Flagship");
        Finger.Click("DesignsTab");
        Drag("Colossus", "Editor/Flagship");
        // The check reads what the server has stored, so the last changes get time to arrive
        // there.
        Finger.Run(1.5f);

        // Rear is the last of the five slots and the flagship the first. The fighter dropped
        // beside the slots appears nowhere, and the design in the flagship's slot is stored as 2
        // in the second list while the first stays empty there.
        Assert.Equal(["", "", "Human_Cruiser", "", "Human_Medic"], storedFleet.Texts("u"));
        Assert.Equal([2, 0, 0, 0, 0], storedFleet.Ints("c"));
    }

    [Fact]
    public void AShipOfAnotherFleetStaysThere()
    {
        // The other fleet already holds 2, the number under which Colossus is stored.
        Open(role =>
            role.Field("cruiseFleets").Add(Json.Parse("""{"id": 2, "l": 1, "b": 0, "p": 0, "w": 0, "y": 0, "u": [], "c": [2]}""")));
        Assert.True(Finger.Sees("Others/Away"));
        Drag("Colossus", "Editor/Flagship");
        Assert.Equal(1, Patrol.fleet.customUnits[0]);
    }

    [Fact]
    public void AFleetWithoutFlagshipIsSavedAtOnceAndCannotSail()
    {
        Open();
        Finger.Drag(Finger.Find("Editor/Flagship/DragCard"), Finger.On(Finger.Find("Editor/Others")));
        // Leaving the page right after the drag, without the usual wait, shows that the change is
        // not lost on the way.
        Lobby.Show("Base");
        Assert.False(QXFleetUseEditorUIEvent.isValid);
        Assert.Equal(0, storedFleet.Ints("c").First());

        Lobby.Show("Cruise");
        Finger.Click("InPort/Sail");
        Assert.False(Finger.Sees("MessageBoxYesNo"));
    }

    [Fact]
    public void TheEditorOutlastsThePilotsAndANewLoginAndClosesToTheView()
    {
        Open(role => role.Field("playerBase").Set("level", 19));
        ConfigMisc._.DriverUpOpenLevelCondition.value = 1;
        Admiral.Inspect("Human_Cruiser");
        Finger.Click("DriverUp");
        Lobby.Settle();
        Assert.False(Finger.Sees("Editor/Van"));
        // This first close leads from the pilots back to the editor, and the one after the new
        // login from the editor to the view.
        Finger.Click("GuideBar/Close");
        Lobby.Settle();

        Session.Relogin();
        Lobby.Settle();
        Drag("Human_Cruiser", "Editor/Rear");
        Finger.Click("GuideBar/Close");
        Lobby.Settle();
        // The slots of the view count from 0, so Slot4 is the fifth, the rear.
        Assert.Equal("Human_Cruiser", Finger.Find("Own/Slot4").GetInChildren<GenericUnitGridButton>()!.source!.name);
        Assert.Equal("Human_Cruiser", storedFleet.Texts("u").Last());
    }

    private static void Open(Action<Json>? prepare = null) => Lobby.Open("Cruise", QXCruisePage.SubLabel_CruiseFleetEdit, 1, role =>
    {
        // The caller's changes come second, so that they act on a role that already has its fleet
        // in port.
        Patrol.InPort(role);
        prepare?.Invoke(role);
    });

    private static void Drag(string card, string target)
    {
        Finger.Drag(Admiral.Card(card), Finger.On(Finger.Find(target)));
        Finger.Run(0.3f);
    }
}
