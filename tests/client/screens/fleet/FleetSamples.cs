/*
 * Pictures the fleet's pages, from the list of designs to single ships and skills. Open enters the
 * fleet in use with the role that Admiral prepares and chooses a tab, and Inspect goes on from
 * there to one card. Samples that show the list of designs end with DrawAllShips, because its
 * ships are otherwise not all drawn in the same frame.
 */
namespace ClientTests;

internal static class FleetSamples
{
    [Sample]
    private static void Designs()
    {
        Lobby.Open("FleetView", prepare: role =>
        {
            Admiral.Prepare(role);
            Admiral.AddDesign(role, 3, "MF_Mini", "Swift");
        });
        DrawAllShips();
    }

    /// <summary>
    /// Goes into a battle and out again before the list is opened, to show that the ships are still
    /// drawn after the lobby has been rebuilt. Both waits also look at the loading screen, as the
    /// game's state alone changes while that still covers everything.
    /// </summary>
    [Sample]
    private static void AfterABattle()
    {
        Lobby.Open("FleetView", prepare: Admiral.Prepare);
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        Finger.WaitUntil(() => QXBattle.initBattleOK && !ScreenLoading.instance!.sceneObject.activeSelf);
        QX2BattleMain.instance!.Quit();
        Finger.WaitUntil(() => Common.gameState == GameState.Lobby && !ScreenLoading.instance!.sceneObject.activeSelf);
        Lobby.Settle();
        Lobby.Show("FleetView");
        DrawAllShips();
    }

    [Sample]
    private static void Ships() => Lobby.Open("FleetView", "SimpleUnit", prepare: Admiral.Prepare);

    [Sample]
    private static void OfANewPlayer() => Lobby.Open("FleetInUse");

    /// <summary>
    /// The finger goes down on the card and moves twice without being lifted, so the card is still
    /// being carried when the sample ends.
    /// </summary>
    [Sample]
    private static void Dragging()
    {
        Open("ShipsTab");
        Finger.Down(Finger.On(Admiral.Card("Human_Medic")));
        Finger.Move(new Vector2(400, 1000));
        Finger.Move(new Vector2(420, 1150));
        Finger.Run(0.3f);
    }

    [Sample]
    private static void Home() => Open("BaseTab");

    [Sample]
    private static void Ship() => Inspect("ShipsTab", "Human_Medic");

    [Sample]
    private static void LockedShip()
    {
        Inspect("ShipsTab", "Human_Flamer");
        Finger.Click("AboutTab");
    }

    [Sample]
    private static void Skill() => Inspect("SkillsTab", "BaseBigBomb");

    [Sample]
    private static void Design()
    {
        Open("DesignsTab");
        Finger.Click("Design1");
        Finger.Run(0.5f);
    }

    // The cells take turns, and a picture has only one frame.
    internal static void DrawAllShips()
    {
        // The cells are switched off first, so that they stop handing the turn from one to the
        // next, and then all cameras are started together.
        var page = QXFleetViewPage.instance!;
        foreach (var cell in page.sceneObject.GetAllInChildren<QXFleetViewCustomUnitGridPanel>()) cell.enabled = false;
        foreach (var camera in page.customUnitShowCameraDict.Values) camera.StartRender();
    }

    private static void Open(string tab)
    {
        Lobby.Open("FleetInUse", prepare: Admiral.Prepare);
        Finger.Click(tab);
        Finger.Run(0.5f);
    }

    private static void Inspect(string tab, string name)
    {
        Open(tab);
        Admiral.Inspect(name);
    }
}
