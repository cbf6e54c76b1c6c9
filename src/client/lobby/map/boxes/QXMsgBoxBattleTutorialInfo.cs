/*
 * Shows the price of a training battle and starts it. ShowSubWindow opens the window and passes
 * only the id to Init, which keeps it for the click; OnClickBattle then builds a new entry in
 * Movie mode from that id, so nothing else of the caller's enterInfo reaches the battle.
 */
using KestUI;

namespace Game;

/// <summary>The box before a training battle, which costs nothing.</summary>
public sealed class QXMsgBoxBattleTutorialInfo : MapWindow
{
    [Authored] public KestNetButton buttonBattle = null!;

    private int tutorialId;

    public static QXMsgBoxBattleTutorialInfo ShowSubWindow(BattleEnterInfo enterInfo)
    {
        page.ChangeSubWindow("BattleTutorialInfo", enterInfo);
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonEnter);
        var box = Open<QXMsgBoxBattleTutorialInfo>(
            "MessageBoxBattleTutorialInfo", "$BattleInfo", [.. ButtonTo("Fleet"), CloseButton(QXAudio.UIMenuSwitch)]);
        box.ReturnToPageOnClose();
        box.Init(enterInfo.id);
        return box;
    }

    protected override void OnCreate() => buttonBattle.AddListener(OnClickBattle);

    public void Init(int tutorialId)
    {
        this.tutorialId = tutorialId;
        // Until Tutorial2 is done, the guide depends on the first fleet slot: zero means it is
        // empty, and the player is led to the fleet editor first.
        if (!QXWorldData.userState.HasTutorial(TutorialStateName.Tutorial2))
            KestUIGuide.Show(QXWorldData.fleetInUse.customUnits[0] != 0 ? "BattleInfoSecond" : "BattleInfoFirstFleetEditor");
        GlobalPlayer.InitDefault();
        int fuel = ConfigMisc._.BattleCruiseFuelCost;
        // The last argument tells Price that the player has less fuel than the battle costs;
        // having exactly enough does not count as short.
        buttonBattle.textTips!.text = BattleChecks.Price("Fuel", fuel, QXWorldData.playerInfo.fuel < fuel);
        buttonBattle.UpdateState();
    }

    public void OnClickBattle(KestButton button) =>
        QXLobbyMain.EnterBattleMovie(new BattleEnterInfo { mode = QXGameMode.Movie, id = tutorialId });
}
