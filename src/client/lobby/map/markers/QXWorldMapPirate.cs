/*
 * Opens the box for pirate battles, or tells why it can't. The static clickDisable spans all
 * instances: enabling a marker clears it, ShowMsgBox sets it, and closing the box clears it again,
 * so that a second tap can't open another box.
 */
namespace Game;

/// <summary>The way to the battles against pirates; its name is grey until the player's level allows them.</summary>
public sealed class QXWorldMapPirate : MapMarker
{
    /// <summary>Set while the box of the pirates is open.</summary>
    public static bool clickDisable = true;

    [Authored] public SceneObject? iconMain;
    [Authored] public Collider? colliderMain;
    [Authored] public TextMesh text = null!;

    private Color ogrinColor;
    private bool disable;

    static QXWorldMapPirate() => Engine.OnReset(() => clickDisable = true);

    private static int openLevel => ConfigMisc._.PirateModeOpenLevelCondition;
    private static bool isOpen => QXWorldData.playerBase.level >= openLevel;

    protected override void OnCreate()
    {
        // Stays true until OnStep has given the text its own colour back, which has to be saved
        // before the grey goes on.
        disable = true;
        ogrinColor = text.color;
        text.color = Color.grey;
    }

    protected override void OnEnable() => clickDisable = false;

    protected override void OnStep()
    {
        base.OnStep();
        // Checked at each step because the login may end, or the level be reached, while the map
        // is showing; after that the flag ends the work early.
        if (!disable || !GameClient.isLoginOK || !isOpen) return;
        disable = false;
        text.color = ogrinColor;
    }

    protected override void OnTap(Vector2 screenPoint)
    {
        if (clickDisable) return;
        // The mode check goes first, so a player who fails both checks gets the window and not the
        // message about the level.
        if (!BattleChecks.IsModeFree(QXGameMode.Pirate)) KestLuaClient.Call("GameModeEnableController.OpenGoToWindow");
        else if (!isOpen) Say(KestLocalization.FormatSceneType("Msg", "MissionIsLocked2", openLevel), screenPoint, QXAudio.UIError);
        else
        {
            HoldCamera();
            ShowMsgBox();
        }
    }

    public static void ShowMsgBox()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonEnter);
        QXMsgBoxBattlePirateInfo.ShowSubWindow().SetCloseCallback(_ => clickDisable = false);
        clickDisable = true;
    }

    public static List<SPageLabelButtonInfo> GetBattleInfoSubLabelButtonInfo() =>
    [
        new("Fleet", _ => QXLobbyMain.pageManager.Show("Fleet")),
        new("Close", _ => QXLobbyMain.pageMDManager.Exit(QXMsgBoxBattlePirateInfo.template, ModalDialogExitCode.Close)),
    ];
}
