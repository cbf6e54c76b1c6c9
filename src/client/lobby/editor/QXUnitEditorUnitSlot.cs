/*
 * Ties one slot of the ship to a frame with a cell for its part. Set binds the frame to a slot and
 * fills the cell, and Free empties it again. During a drag the hub's events mark the frame as
 * fitting or not; OnDrop then checks the part, has PartFitting change the ship, and only
 * afterwards updates the two frames or lists involved through Put and Take. Those two change what
 * is shown, not the ship. A locked frame has no cell and takes no part in drags.
 */
namespace Game;

/// <summary>A slot of the ship in the editor: it shows its part, and offers what can be done with it.</summary>
public class QXUnitEditorUnitSlot : UnitSlotFrame, IPartSlot, IPointerClick, IDrop
{
    private const float invitingScale = 1.15f, scaleTime = 0.25f;
    private const float unfitAlpha = 0.5f;
    private const float warningHeight = 1.25f;

    /// <summary>The hull hasn't opened the slot yet; the frame only tells when it will.</summary>
    [Authored] public bool isLock;

    [Authored] public Text textDesc = null!;

    /// <summary>The sign of the kind of part that fits.</summary>
    [Authored] public Image? imageKind;

    [Authored] public DropHighlight? imageDropHighlight;

    private CustomUnit _unit = null!;

    /// <summary>Where the ship stood among the player's ships when the pop-up opened; a dismantled one is no longer listed.</summary>
    private int placeOfShip;

    /// <summary>
    /// Null on a locked frame, as OnCreate makes no cell there; that is why the methods below test
    /// it before use.
    /// </summary>
    public PartGridDragButton? partButton { get; private set; }

    protected override bool wantsRange => QXUnitEditorPage.instance!.buttonSlotRangeShow.showRange;

    /// <summary>
    /// Made at first use and then kept, since its callbacks need this instance.
    /// </summary>
    private PartOperations operations => field ??= new PartOperations(OnPartChanged, OnStarUp, OnShipDismantled, offersLock: true);

    private CanvasGroup group => sceneObject.GetOrAdd<CanvasGroup>();

    protected override void OnCreate()
    {
        if (isLock) return;
        partButton = MakeCell<PartGridDragButton>();
        partButton.Init(PartButton_OnClick, this);
    }

    public override void Set(CustomUnit unit, Slot slot, SlotShowPosition showPosition)
    {
        base.Set(unit, slot, showPosition);
        _unit = unit;
        textDesc.text = isLock ? ConditionOf(slot) : KestLocalization.Get("PartSub", $"{slot.slotEnable}");
        if (imageKind != null) imageKind.sprite = PartLooks.SubIcon(slot.slotEnable);
        // A part already in the slot is checked again here, so one that no longer passes is taken
        // off the ship instead of being shown.
        if (isLock || slot.partPlugin.Living() is not { } part) return;
        if (Part.InstallCheck_WhenInit(part.dataPart!, unit)) Show(part.dataPart!);
        else Reject(part);
    }

    /// <summary>
    /// Take also brings the caption back, which Set relies on: for a slot without a part it leaves
    /// the caption as it is.
    /// </summary>
    public override void Free()
    {
        Take();
        base.Free();
    }

    public void Refresh() => partButton.Living()?.Refresh();

    public DataPart? Get() => partButton.Living()?.partData;

    public void Take()
    {
        partButton.Living()?.Hide();
        ShowCaption(true);
    }

    public void Put(DataPart partData)
    {
        if (partButton == null) return;
        // Placing a part counts as having seen it. Set goes through Show instead and leaves the
        // mark alone.
        if (partData.isNew) partData.DTRL_UnsetUserFlag_New();
        Show(partData);
    }

    /// <summary>Has the warehouse show what fits here.</summary>
    public void OnPointerClick(PointerEvent e)
    {
        if (slot == null) return;
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        QXUnitEditorUIEvent.SlotChange(slot);
        // The slot is selected in any case, but listeners of the filter are spared a call when the
        // kind stays the same.
        if (PartListViewSubFilterListPanel.partSubFilter == slot.slotEnable) return;
        PartListViewSubFilterListPanel.partSubFilter = slot.slotEnable;
        PartListViewSubFilterListPanel.onFilterChanged?.Invoke();
    }

    public void PartButton_OnClick(PartGridDragButton button)
    {
        // Must be noted before the pop-up opens; after a dismantling IndexOf could only give -1.
        placeOfShip = QXWorldData.customUnits.unitIdList.ToList().IndexOf(_unit.customUnitId);
        // Also has to precede the pop-up, whose operations can use parts up.
        PartFitting.SendDesigns();
        operations.Open(button, slot);
        QXUnitEditorUIEvent.SlotChange(slot);
    }

    public void PartButton_OnBeginDrag(PartGridDragButton button) => QXUnitEditorUIEvent.SlotChange(slot);

    public static void OperButton_OnClickClose() => PartInfoPopupWindow.Hide();

    private void Show(DataPart part)
    {
        partButton!.Show(part, showUserFlagIcon: true);
        ShowCaption(false);
    }

    private void ShowCaption(bool isShown)
    {
        textDesc.enabled = isShown;
        if (imageKind != null) imageKind.enabled = isShown;
    }

    private static string ConditionOf(Slot slot)
    {
        var condition = slot.isStarUpUnlock
            ? KestLocalization.FormatUI("StarLock", slot.starRequire)
            : KestLocalization.FormatUI("LevelLock", slot.levelRequire);
        return $"{KestLocalization.Get("PartSub", "MainFrame")}\n{condition}";
    }

    /// <summary>Takes off a part that the ship may no longer bear.</summary>
    private static void Reject(Part part)
    {
        PartFitting.Remove(part);
        // Remove saves the slots in the local design only; this hands the change on for sending.
        QXWorldData.customUnits.LazyPush();
    }

    private void OnPartChanged()
    {
        Refresh();
        QXUnitEditorUIEvent.UnitRecalc();
    }

    // A star is paid with parts of the warehouse.
    private void OnStarUp()
    {
        OnPartChanged();
        QXUnitEditorPage.instance!.partWarehouseView.Reload();
    }

    /// <summary>
    /// Selects the ship before the dismantled one. With ships 7, 9, 12, losing 9 (place 1) leads to
    /// index 0, ship 7; losing 7 (place 0) is held at index 0, now ship 9. At least one ship must
    /// remain.
    /// </summary>
    private void OnShipDismantled() =>
        QXUnitEditorUIEvent.UnitChange(QXWorldData.customUnits.unitIdList[Math.Max(0, placeOfShip - 1)], SlotLayer.None);

    protected override void OnEnable()
    {
        base.OnEnable();
        if (isLock) return;
        QXUnitEditorUIEvent.onPartBeginDrag += OnBeginDrag;
        QXUnitEditorUIEvent.onPartEndDrag += OnEndDrag;
    }

    // A frame that goes back to the pool in the middle of a drag must not come out of it with its marks.
    protected override void OnDisable()
    {
        QXUnitEditorUIEvent.onPartBeginDrag -= OnBeginDrag;
        QXUnitEditorUIEvent.onPartEndDrag -= OnEndDrag;
        // Finds the scaling by the id that ScaleTo gave it. Left running, it would overwrite the
        // scale reset below.
        Tweens.Kill(this);
        sceneObject.localScale = Vector3.one;
        group.alpha = 1;
    }

    public void OnBeginDrag(int unitId, DataPart partData)
    {
        // The frame that the part comes from counts as unfit too, because Takes refuses its own
        // part, so it is dimmed with the others.
        var fits = Takes(partData);
        group.alpha = fits ? 1 : unfitAlpha;
        if (!fits) return;
        ScaleTo(invitingScale);
        imageDropHighlight.Living()?.Pulse();
    }

    public void OnEndDrag(int unitId, DataPart partData)
    {
        group.alpha = 1;
        ScaleTo(1);
        imageDropHighlight.Living()?.Stop();
    }

    public void OnDrop(PointerEvent e)
    {
        if (QXUnitEditorUIEvent.DroppedBy(e) is not { srcSlot: { } source } button || source.Get() is not { } part || !Takes(part)) return;
        // Fit doesn't test whether the ship may bear the part, so this must come first; Takes has
        // compared only the kind.
        if (!Part.InstallCheck(part, _unit, powerCostUseAdd: 0, level: -1, star: -1))
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIError);
            return;
        }
        button.Drop();
        // Read before Put overwrites the cell, since the source needs it below.
        var displaced = Get();
        if (!PartFitting.Fit(part, _unit, slot!))
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIError);
            return;
        }
        Put(part);
        // Repeats on screen what Fit did to the ship. If X is dragged from slot A onto Y in slot
        // B, Fit has plugged Y into A, so A's frame now shows Y; had B been empty, A's frame is
        // cleared.
        if (displaced is null) source.Take();
        else source.Put(displaced);
        // Too little power only brings a warning here; the part stays fitted.
        if (_unit.leftPower < 0) QXUIUtils.ShowText(KestLocalization.GetScene("Msg", "PowerSupplyOverLoad"), rect, warningHeight);
        QXAudioPlayer.PlayOneShot(QXAudio.UIPartInstall);
    }

    /// <summary>
    /// A frame without a slot refuses everything, which lets OnDrop use slot without a further
    /// test.
    /// </summary>
    private bool Takes(DataPart part) => !isLock && slot != null && slot.slotEnable == part.sub && part != Get();

    private void ScaleTo(float scale)
    {
        // A drag may end before the growing does; the old tween has to go, or both would set the
        // scale.
        Tweens.Kill(this);
        Tweens.Scale(sceneObject, scale, scaleTime).Unscaled().Id(this);
    }
}
