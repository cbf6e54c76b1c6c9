/*
 * Goes from the lobby into a mission and back, checking that the lobby's interface is out of sight
 * during the battle, that the dialog manager stays the same object, and that the base page
 * returns.
 */
namespace ClientTests;

public class LobbyTests
{
    [Fact]
    public void AfterABattleTheLobbyShowsItsPageAgain()
    {
        Lobby.Open();
        var dialogs = KestModalDialogManager.instance;

        QXLobbyMain.EnterBattle(new BattleEnterInfo { id = 1, mode = QXGameMode.Mission });
        Finger.WaitUntil(() => Scenes.active.name == "QXBattle" && !Finger.Sees("ScreenLoading"));
        Assert.False(Finger.Sees("LobbyUI"));
        Assert.Same(dialogs, KestModalDialogManager.instance);

        Finger.Run(3);
        QX2BattleMain.instance!.Quit();
        Finger.Find("Pages/Base");
        Lobby.Settle();
        Finger.Click("MenuButton");
        Assert.Equal(GameState.Lobby, Common.gameState);
    }
}
