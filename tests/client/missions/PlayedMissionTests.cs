namespace ClientTests;

/// <summary>Plays as a player does: in the window, with the mouse, from the first word of the story to the stars.</summary>
public class PlayedMissionTests
{
    private static QX2BattleMain main => QX2BattleMain.instance!;
    private static QX2BattlePlayUI buttons => QX2BattlePlayUI.instance!;

    [Fact]
    public void TheFirstMissionIsWonWithTheMouse()
    {
        using var screen = new VirtualScreen();
        TestGame.Start();
        Assert.True(QXDialog.Use(KestResourceLoad.LoadXmlData<QXDialog>("Data/Lang/english/Dialog")));
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        screen.RunUntil(() => KestModalDialogManager.inModel, 5);

        // The story goes on by taps, and ends in the brief.
        while (SceneObject.FindActive("MessageBoxQXDialog") is { } story)
        {
            screen.Click(story);
            screen.Run(0.5f);
        }
        screen.Click(SceneObject.FindActive("MessageBoxQXQuest/Window/Start/Start")!);
        screen.RunUntil(() => QXBattle.initBattleOK && !KestModalDialogManager.inModel, 5);

        for (var turn = 0; !QXBattle.isGameStop; turn++) SendShips(screen, turn);
        screen.RunUntil(() => main.uiWin.activeSelf || main.uiLose.activeSelf, 5);
        Assert.True(main.uiWin.activeSelf);
        screen.Run(2);
        screen.Click(main.uiWin.FindDeep("Next")!);
        screen.RunUntil(() => Finger.Sees("MessageBoxBattleInfo"), 10);
    }

    /// <summary>
    /// Holds the cruiser's button for a few of them and drags them onto a lane; now and then the base and the own ship help there.
    /// </summary>
    private static void SendShips(VirtualScreen screen, int turn)
    {
        Vector2 lane = Camera.main!.ToScreen(new Vector3(QXBattle.channelPosX[turn % 3], 0));
        screen.Drag(buttons.buttonUnits[1].sceneObject, lane, hold: 0.8f);
        if (turn % 2 == 0) screen.Drag(buttons.buttonSkill.sceneObject, lane, hold: 0);
        if (turn % 4 == 0) screen.Drag(buttons.buttonCustomUnit.sceneObject, lane, hold: 0);
        screen.Run(3);
    }
}
