/*
 * Checks the loading screen between lobby and battle, and what may pass from one scene to the
 * other. Each test opens the lobby, enters a battle and waits either for the loading screen to go
 * or for the battle's brief to appear. Then it looks at the active scene, the log, the hint, the
 * lobby's roots or the blocking layer.
 */
namespace ClientTests;

public class ScreenLoadingTests
{
    [Fact]
    public void OnlyOneBattleIsLoadedAndOnlyALoadedOneIsUnloaded()
    {
        Lobby.Open();
        // No battle is loaded yet, so this must be logged and show no loading screen.
        ScreenLoading.UnloadBattle();
        Assert.False(Finger.Sees("ScreenLoading"));

        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        Assert.Equal("0%", Finger.Read("ScreenLoading/Bar"));
        // Comes while the first battle is still loading: it is refused with a log line, and
        // QXBattle becomes the active scene.
        ScreenLoading.LoadBattle("Other");
        Finger.WaitUntil(() => !Finger.Sees("ScreenLoading"));
        Assert.Equal(("QXBattle", "100%"), (Scenes.active.name, ScreenLoading.instance!.textProgress.text));
        TestLog.Expect("not loaded but UnloadBattle call", "curBattleSceneName=QXBattlenewBattleSceneName=Other");

        // Entered by hand as if it were preloaded; the call below must not add it a second time.
        ScreenLoading.preloadedScene.Add("Page");
        ScreenLoading.UnloadBattleAndPreload("Page");
        Finger.WaitUntil(() => !Finger.Sees("ScreenLoading"));
        Assert.Equal(QXLobbyMain.sceneName, Scenes.active.name);
        Assert.Equal(["Page"], ScreenLoading.preloadedScene);
    }

    [Fact]
    public void AHintOfTheLobbyDoesNotStayOverTheBattle()
    {
        Lobby.Open();
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        KestPopupTextWindow.ShowMsg("A part of the lobby", Screen.size / 2);
        Finger.WaitUntil(() => Finger.Sees("MessageBoxQXQuest/Start"));
        Assert.False(KestPopupTextWindow.IsShown());
    }

    [Fact]
    public void NothingOfABattleIsMadeInTheLobbysScene()
    {
        Lobby.Open();
        var lobby = Scenes.Find(QXLobbyMain.sceneName)!;
        // A copy, because the comparison needs the roots as they were before the battle.
        var before = lobby.roots.ToArray();
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 2, mode = QXGameMode.Mission });
        Finger.WaitUntil(() => Finger.Sees("MessageBoxQXQuest/Start"));
        Assert.Empty(lobby.roots.Except(before).Select(root => root.name));
    }

    [Fact]
    public void TheBriefOfABattleTakesClicksFromItsFirstMomentOn()
    {
        Lobby.Open();
        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 2, mode = QXGameMode.Mission });
        Finger.WaitUntil(() => Finger.Sees("MessageBoxQXQuest/Start"));
        // Checked without another frame in between, since the layer has to be gone as soon as
        // Start is visible.
        Assert.False(Finger.Sees("Blocks/Waiting"));
    }
}
