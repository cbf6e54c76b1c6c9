/*
 * Shows one entry of a fleet and, on a click, opens the info window that fits its kind and its
 * owner. Show sets the entry and the callbacks, OnPointerClick asks Window for the window and its
 * operations, and the operations come back through the OperButton methods. Changes end in Refresh,
 * which redraws the card and tells the panel.
 */
using KestUI;

namespace Game;

/// <summary>A card in the panel of a fleet, whoever it belongs to.</summary>
public class GenericUnitGridButton : CatalogueCard, IPointerClick
{
    private const string computerUnit = "PopupComputerUnitInfoWindow";
    private const string computerCruiseUnit = "PopupComputerCruiseUnitInfoWindow";
    private const string computerPrefab = "PopupComputerPrefabUnitInfoWindow";
    private const string computerCruisePrefab = "PopupComputerCruisePrefabUnitInfoWindow";
    private const string otherUnit = "PopupPVPUnitInfoWindow";
    private const string otherCustomUnit = "PopupPVPCustomUnitInfoWindow";
    private const string driverList = "PopupDriverListView";

    /// <summary>
    /// While one of these is open, a click opens no other. The list of pilots isn't among them; it
    /// has a check of its own.
    /// </summary>
    private static readonly string[] windows =
    [
        InfoPopup.unit, InfoPopup.skill, InfoPopup.customUnit, computerUnit, computerCruiseUnit, computerPrefab, computerCruisePrefab,
        otherUnit, otherCustomUnit,
    ];

    // The operations on what belongs to another player.
    public OperButtonInfo[] buttonInfoPVPUnit = [];
    public OperButtonInfo[] buttonInfoPVPCustomUnit = [];

    /// <summary>Is told when the list of pilots opens and closes.</summary>
    private Action<bool>? onWindowOpenOrClose;
    private Action? onUnitModified;
    /// <summary>
    /// Matters only for computer units and prefab units, which have a second window for this mode.
    /// </summary>
    private bool isCruiseMode;

    protected override int[] levelSteps => [10, 1];

    protected override QXAudio leavingSound => QXAudio.UIButtonClick;

    protected override void OnCreate()
    {
        // Builds the owner's operations, and already uses the level steps and the sound overridden
        // above.
        base.OnCreate();
        buttonInfoPVPUnit = [Leading("DriverView", OperButton_OnClickDriverView)];
        buttonInfoPVPCustomUnit = [Leading("CustomUnitView", OperButton_OnClickCustomUnitView)];
    }

    public void Show(QX2GenericSource? source, bool isCruiseMode, Action? onUnitModified, Action<bool>? onWindowOpenOrClose)
    {
        ShowEntry(source ?? QX2GenericSource.EMPTY);
        // An empty card keeps the mode and callbacks of the entry before it.
        if (source is null) return;
        this.isCruiseMode = isCruiseMode;
        this.onUnitModified = onUnitModified;
        this.onWindowOpenOrClose = onWindowOpenOrClose;
    }

    /// <summary>
    /// Leaves the card visible as it was last drawn, but clicks on it do nothing from now on.
    /// </summary>
    public void ClearSource() => source = null;

    public override void Refresh()
    {
        base.Refresh();
        // Reached after a level-up and after the list of pilots closes.
        onUnitModified?.Invoke();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (source is not { isEmpty: false }) return;
        Play(QXAudio.UIButtonClick);
        // The sound has been played by now, so a base, which has no window, still clicks.
        if (InfoPopup.IsAnyOpen(windows) || Window(source) is not var (window, operations)) return;
        InfoPopup.OpenBeside(this, window)?.GetInChildren<QX2GenericInfoMainPanel>()?.Show(source, operations);
    }

    public void OperButton_OnClickCustomUnitView(KestButton button) => LeaveFor("UnitView", new object[] { source!.player, source.id });

    public void OperButton_OnClickDriverView(KestButton button)
    {
        if (!InfoPopup.IsAnyOpen(driverList))
            InfoPopup.OpenBeside(this, driverList, button)?.GetInChildren<GenericUnitDriverListView>()?.Init(source!);
    }

    protected override void OnUnlocked() => QX2FleetUIEvent.ChangeItemType(source!.type);

    protected override void OpenDriverList(QX2GenericSource entry)
    {
        // Told before the list opens; the closing call comes from the exit callback, which also
        // redraws the card, as the pilots may have changed.
        onWindowOpenOrClose?.Invoke(true);
        QX2DriverListPanel.ShowSubWindow(entry)?.sceneObject.GetInParents<KestModalDialog>()?.SetExitCallback(_ =>
        {
            onWindowOpenOrClose?.Invoke(false);
            Refresh();
        });
    }

    /// <summary>
    /// The order of the cases counts. Prefab units come first because OwnWindow has no window for
    /// them. Skills and bases go to OwnWindow whoever owns them. A computer's custom unit meets the
    /// CustomUnit case before the Computer one and gets the other player's window, while its plain
    /// unit gets a computer window without operations.
    /// </summary>
    private (string window, OperButtonInfo[]? operations)? Window(QX2GenericSource entry) => (entry.type, entry.player.playerType) switch
    {
        (GenericType.PrefabUnit, _) => (isCruiseMode ? computerCruisePrefab : computerPrefab, buttonInfoCustomUnit),
        (GenericType.BaseSkill or GenericType.Base, _) or (_, PlayerType.MainUser) => OwnWindow(),
        (GenericType.CustomUnit, _) => (otherCustomUnit, buttonInfoPVPCustomUnit),
        (_, PlayerType.Computer) => (isCruiseMode ? computerCruiseUnit : computerUnit, null),
        _ => (otherUnit, buttonInfoPVPUnit),
    };
}
