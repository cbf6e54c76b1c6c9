/*
 * Shows the pilot of one seat and opens the info window on a click. InitInstall must come first,
 * since it sets the slot and source by which the pilot is looked up. After an operation the
 * refresh goes to the slot, not just to this button.
 */
namespace Game;

/// <summary>The pilot in a seat; a click opens his window.</summary>
public class QX2DriverDragButton : Component, IPointerClick
{
    private const float windowDistance = 20;

    [Authored] public Image iconDriver = null!, iconQuality = null!;
    [Authored] public Text textLevel = null!;

    private readonly OperButtonInfo[] buttonInfoInstalled =
    [
        new QX2DriverOperButtonInfoLevelUp(10, null), new QX2DriverOperButtonInfoLevelUp(1, null),
        new QX2DriverOperButtonInfoUninstallAndRemove(),
    ];

    private QX2DriverSlot slot = null!;
    private QX2GenericSource source = null!;

    /// <summary>
    /// Looked up at each use rather than kept, so a replaced record is noticed. The unit must
    /// exist; an empty seat gives null.
    /// </summary>
    private DataDriver? driver => QXWorldData.units.Get(source.name)!.GetDriverSlotInstall(slot.slotId);

    public void InitInstall(QX2DriverSlot slot, QX2GenericSource source)
    {
        (this.slot, this.source) = (slot, source);
        Refresh();
    }

    /// <summary>Does nothing: there are no pilots without a seat.</summary>
    public void InitNoInstall() { }

    public void Refresh()
    {
        // An empty seat hides the whole button, so the rest needs a pilot.
        sceneObject.SetActive(driver is not null);
        if (driver is not { } pilot) return;
        iconDriver.sprite = DriverLooks.IconOf(pilot);
        iconQuality.color = DriverLooks.ColorOf(pilot);
        textLevel.text = Numbers.Text(pilot.level);
    }

    public void MC_OperButtonClickRefresh() => slot.Refresh();

    public void OnPointerClick(PointerEvent e)
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        if (InfoPopup.IsAnyOpen(QX2DriverInfoWindow.dialog) || driver is not { } pilot) return;
        var point = KestPopupWindowHelper.GetPopupScreenPoint(sceneObject.uiRect!, new Vector2(0, -1), windowDistance);
        // If no popup is opened, the rest of the chain, Show included, is skipped.
        InfoPopup.Open(this, QX2DriverInfoWindow.dialog, point, hangs: true)?.Get<QX2DriverInfoWindow>()!
            .Show(sceneObject, source, pilot, slot.slotId, buttonInfoInstalled);
    }
}
