/*
 * Draws one seat of a unit as locked, free or taken, and turns a click into the step which that
 * state allows. Show must come before a redraw or a click, because the unit, the costs and the
 * required level are looked up through source and slotId. After an unlock or a closed hiring
 * window, Refresh goes through the enclosing QX2DriverListPanel if there is one, so that the other
 * seats are redrawn too.
 */
namespace Game;

/// <summary>A pilot's seat: a click unlocks it, or hires a pilot for it while it is empty.</summary>
public class QX2DriverSlot : Component, IPointerClick
{
    /// <summary>Whether the seat shows the pilot who sits in it.</summary>
    [Authored] public bool isInstallSlot;

    /// <summary>A template with a <see cref="QX2DriverDragButton"/>.</summary>
    [Authored] public SceneObject prefabItemButton = null!;
    [Authored] public Image imageLocked = null!, imageCreate = null!;
    [Authored] public Text textCost = null!, textLevelRequire = null!;

    private QX2DriverDragButton itemButton = null!;
    private QX2GenericSource source = null!;

    public int slotId { get; private set; }

    private DataGenericUnitEx unit => QXWorldData.units.Get(source.name)!;
    private DriverCosts costs => new(source);
    /// <summary>
    /// Indexed by seat, so the table needs an entry for each number that is handed to Show.
    /// </summary>
    private int levelRequired => ConfigDriver._.SlotUnlockLevelRequire[slotId];

    protected override void OnCreate() => itemButton = SceneObject.Instantiate(prefabItemButton, sceneObject).Get<QX2DriverDragButton>()!;

    public void Show(QX2GenericSource source, int slotId)
    {
        (this.source, this.slotId) = (source, slotId);
        _SetState();
    }

    /// <summary>Shows it anew, and with it the rest of its window.</summary>
    public void Refresh()
    {
        if (sceneObject.GetInParents<QX2DriverListPanel>() is { } panel) panel.Refresh();
        else _SetState();
    }

    public void _SetState()
    {
        if (isInstallSlot) itemButton.InitInstall(this, source);
        // A locked seat doesn't count as free, so the two images can't show together. They share
        // one price label: it holds the price of the unlock while the seat is locked and that of a
        // new pilot otherwise, and is hidden when the seat is taken.
        var isLocked = !unit.IsDriverSlotUnLock(slotId);
        var isFree = !isLocked && unit.IsDriverSlotEmpty(slotId);
        imageLocked.sceneObject.SetActive(isLocked);
        imageCreate.sceneObject.SetActive(isFree);
        textCost.sceneObject.SetActive(isLocked || isFree);
        textCost.text = isLocked ? $"{costs.OfSlot(slotId)}" : $"{costs.creation}";
        textLevelRequire.sceneObject.SetActive(isLocked);
        var required = new KestAmount(levelRequired).Prefix($"{KestLocalization.GetUI("LevelRequire")} ");
        // The check gets true while the base level is too low: with 10 required, 9 is marked as an
        // error and 10 isn't.
        textLevelRequire.text = $"{required.ErrorCheck(source.levelBase < levelRequired)}";
    }

    // These do nothing: a pilot is hired for his seat and never moves to another.
    public void Take() { }
    public void Put(DataDriver item) { }

    public void OnPointerClick(PointerEvent e)
    {
        if (!unit.IsDriverSlotUnLock(slotId)) Unlock();
        else if (unit.IsDriverSlotEmpty(slotId)) Hire();
    }

    private void Unlock()
    {
        // The same cost object is tested and then sent, so the request carries the price that the
        // balance was tested for.
        var cost = costs.OfSlot(slotId);
        if (source.levelBase < levelRequired) Refuse(KestLocalization.GetScene("Msg", "LevelRequireNoEnough"));
        else if (!cost.CheckBalance(out var lack)) Refuse(lack);
        else
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIUnlock);
            if (DataAPI.GenericUnits_DriverSlotUnlock(source.name, slotId, cost) is null) return;
            // The next click hires a pilot.
            DoubleClick.Renew(sceneObject);
            Refresh();
        }
    }

    private void Hire()
    {
        if (!costs.creation.CheckBalance(out var lack))
        {
            Refuse(lack);
            return;
        }
        if (KestModalDialogManager.ShowWindow("MessageBoxDriverCreate") is not { } dialog) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIDriverCreate);
        // Switched off only once the window has opened, since the close callback below is what
        // switches it on again. A return between these two steps would leave the back key dead.
        QXLobbyMain.enableTapBack = false;
        dialog.SetId(this).SetExitAudio(ModalDialogExitCode.Ok, nameof(QXAudio.UIDriverInstall))
            .SetExitCallback(_ => Refresh()).SetCloseCallback(_ => QXLobbyMain.enableTapBack = true);
        dialog.sceneObject.Get<QX2DriverCreateWindow>()!.Show(source, slotId);
    }

    private void Refuse(string reason) => QXUIUtils.Refuse(reason, sceneObject.uiRect);
}
