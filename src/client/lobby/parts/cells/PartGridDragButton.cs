namespace Game;

/// <summary>The cell of a part in the ship editor: it is tapped, or dragged to another place.</summary>
public class PartGridDragButton : PartCell, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    public Action<PartGridDragButton>? onClick;
    public bool inDragging;

    /// <summary>Where the cell returns to when its drag ends.</summary>
    private SceneObject? orignParent;
    private Vector3 orignScale;

    /// <summary>The place that the cell stands for.</summary>
    public IPartSlot? srcSlot { get; private set; }

    protected override string invalidIcon => "Unknown";

    private UIRect rect => sceneObject.uiRect!;

    private static SceneObject uiRoot => QXUnitEditorPage.instance!.sceneObject;

    public void Init(Action<PartGridDragButton>? onClick, IPartSlot? srcSlot) => (this.onClick, this.srcSlot) = (onClick, srcSlot);

    public void Show(int partId, bool showUserFlagIcon) => Show(QXWorldData.parts.Get(partId), showUserFlagIcon);

    public void Show(DataPart? part, bool showUserFlagIcon)
    {
        // The player must never drop another part than the one that he has picked up.
        if (inDragging && part != partData) QXUnitEditorUIEvent.CancelDrag();
        partData = part;
        this.showUserFlagIcon = showUserFlagIcon;
        sceneObject.SetActive(true);
        Refresh();
    }

    public override void Hide()
    {
        if (inDragging) QXUnitEditorUIEvent.CancelDrag();
        base.Hide();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (onClick is not null && !inDragging) QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        ManualClick();
    }

    public void ManualClick()
    {
        if (!inDragging) onClick?.Invoke(this);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (partData is null or { sub: PartSub.MainFrame } || inDragging) e.CancelDrag();
        else if (!partData.isInstalled && WhyNotFitted(partData) is { } reason)
        {
            QXUIUtils.Refuse(KestLocalization.GetScene("Msg", reason), rect);
            e.CancelDrag();
        }
        else PickUp();
    }

    private static string? WhyNotFitted(DataPart part) =>
        QXWorldData.player.sourceList!.GetCustomUnit(QXUnitEditorUIEvent.curUnitId) is { } ship ? PartFit.WhyNot(part, ship) : null;

    private void PickUp()
    {
        cg.blocksPointer = false;
        QXUnitEditorUIEvent.BeginDrag(this);
        inDragging = true;
        (orignParent, orignScale) = (sceneObject.parent, sceneObject.localScale);
        sceneObject.SetParent(uiRoot);
        sceneObject.SetLastSibling();
    }

    public void OnDrag(PointerEvent e)
    {
        if (!inDragging)
        {
            e.CancelDrag();
            return;
        }
        sceneObject.localPosition = uiRoot.uiRect!.FromScreen(e.position);
        sceneObject.SetLastSibling();
        PopupPlace.Clamp(rect);
    }

    /// <summary>Comes after the drop, so the cell is still dragged only when no target has taken it.</summary>
    public void OnEndDrag(PointerEvent e)
    {
        if (inDragging) QXAudioPlayer.PlayOneShot(QXAudio.UICancel);
        Drop();
    }

    /// <summary>Ends the drag for a target that takes the part.</summary>
    public void Drop()
    {
        if (!inDragging) return;
        CancelDrag();
        QXUnitEditorUIEvent.EndDrag(partData!);
    }

    /// <summary>Puts the cell back and tells nobody.</summary>
    public void CancelDrag()
    {
        if (!inDragging) return;
        inDragging = false;
        sceneObject.SetParent(orignParent, keepWorld: false);
        (sceneObject.localPosition, sceneObject.localScale) = (Vector3.zero, orignScale);
        cg.blocksPointer = true;
    }
}
