/*
 * Wires the lobby's side menu: assigned buttons get click handlers, and those that lead to a page
 * are shown only if the login is done and the page exists. A page click goes through Open, which
 * plays a sound, asks the page manager for the page and closes the panel. The MenuResizer on the
 * same object does the sliding and knows whether the menu is open; this class itself keeps only
 * the arrow's next angle.
 */
namespace Game;

/// <summary>The menu that slides out at the side of the lobby; it has no entries for pages that the game lacks.</summary>
public sealed class QXLobbyMenu : Component
{
    private const float turnTime = 0.25f;

    [Authored] public Button buttonMenuShow = null!;
    [Authored] public Button? buttonWorld;
    [Authored] public Button? buttonFleet;
    [Authored] public Button? buttonUnitEditor;
    [Authored] public Button? buttonShop;
    [Authored] public Button? buttonItem;
    [Authored] public Button? buttonQuest;
    [Authored] public Button? buttonMore;
    [Authored] public Button? buttonArmory;
    [Authored] public Button? buttonSettlement;
    [Authored] public Button? buttonBase;
    [Authored] public ToDoTipsPoint? menuMainTipPoint;

    /// <summary>The arrow on the menu's button.</summary>
    [Authored] public Image? direction;

    /// <summary>The angle to which the arrow turns next.</summary>
    private float z = 90;

    /// <summary>
    /// The static reference would otherwise outlast an engine reset and point to a menu of the time
    /// before it.
    /// </summary>
    static QXLobbyMenu() => Engine.OnReset(() => instance = null);

    public static QXLobbyMenu? instance { get; private set; }

    private MenuResizer resizer => sceneObject.Get<MenuResizer>()!;

    protected override void OnCreate()
    {
        instance = this;
        buttonMenuShow.clicked.Add(OnClickMenuShow);
        // Leads to a dialog and not to a page, so it skips Wire and its page test.
        buttonMore.Living()?.clicked.Add(OnClickMore);
        Wire(buttonWorld, "World", OnClickWorld);
        Wire(buttonFleet, "Fleet", OnClickFleet);
        Wire(buttonUnitEditor, "UnitEditor", OnClickUnitEditor);
        Wire(buttonArmory, "PartShop", OnClickArmory);
        Wire(buttonShop, "Shop", OnClickShop);
        Wire(buttonQuest, "Quest", OnClickQuest);
        Wire(buttonItem, "Item", OnClickItem);
        Wire(buttonSettlement, "Settlement", OnClickSettlement);
        Wire(buttonBase, "Base", OnClickBase);
    }

    private static void Wire(Button? button, string page, Action onClick)
    {
        if (button == null) return;
        button.clicked.Add(onClick);
        // Decided once, as the menu is created. HasPage is asked only when the login flag holds,
        // and it looks for the page's template to find its answer.
        button.sceneObject.SetActive(QXFirstLoadingState.gameInitAndLoginOK && LobbyPageManager.HasPage(page));
    }

    /// <summary>Opens the menu, as the guide does.</summary>
    public void SwitchMax() => resizer.Max();

    /// <summary>For the back key; false when the menu isn't open.</summary>
    public bool Close()
    {
        // isMax turns false as soon as closing starts, so a second back key during the slide
        // already gets false.
        if (!resizer.isMax) return false;
        resizer.Min();
        TurnArrow();
        return true;
    }

    public void OnClickMenuShow()
    {
        // IsInShown stays true while the panel slides shut, since its value is still above 0. The
        // button therefore only opens: Switch is reached with isMax false and takes its Max path.
        if (GlobalTutorial.TestWindowDisable("Menu", buttonMenuShow.sceneObject.uiRect!) || resizer.IsInShown()) return;
        resizer.Switch();
        TurnArrow();
    }

    public void OnClickWorld() => OpenAndTurn("World");
    public void OnClickFleet() => OpenAndTurn("Fleet");
    public void OnClickUnitEditor() => OpenAndTurn("UnitEditor");
    public void OnClickArmory() => OpenAndTurn("PartShop");
    public void OnClickShop() => OpenAndTurn("Shop");
    public void OnClickQuest() => OpenAndTurn("Quest");
    public void OnClickItem() => OpenAndTurn("Item");
    public void OnClickSettlement() => Open("Settlement");

    public void OnClickMore()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        KestModalDialogManager.ShowWindow("MessageBoxMore");
        resizer.Min();
        TurnArrow();
    }

    public void OnClickBase()
    {
        int level = ConfigMisc._.BaseModeOpenLevelCondition;
        // The required level itself is enough: if 5 is required, level 5 opens the page and level
        // 4 gets the message, placed at the button.
        if (QXWorldData.playerBase.level >= level) Open("Base");
        else QXUIUtils.Refuse(KestLocalization.FormatSceneType("Msg", "OpenLevelConditionRequire", level), buttonBase!.sceneObject.uiRect!);
    }

    public void OnClickSwitchHardMode()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        resizer.Min();
        QXSetting.SetHardMode(!QXSetting.isHard);
        QXWorldMapMain.instance.Living()?.ui.ShowSwitchHardMode();
    }

    private void OpenAndTurn(string page)
    {
        Open(page);
        TurnArrow();
    }

    private void Open(string page)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClickHouse);
        QXLobbyMain.pageManager.Show(page);
        // Runs even when Show returned early because the page is already the current one, so the
        // menu closes either way.
        resizer.Min();
    }

    private void TurnArrow()
    {
        if (direction == null) return;
        // Stops a turn that is still running, so that two don't steer the arrow at once.
        Tweens.Kill(direction.sceneObject);
        Tweens.Turn(direction.sceneObject, z, turnTime).Unscaled();
        // The first call turns to 90, the second to -90, and so on; without an arrow the sign
        // stays as it is.
        z = -z;
    }
}
