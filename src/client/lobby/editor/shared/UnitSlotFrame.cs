namespace Game;

/// <summary>Stands for one slot of a unit. That of a weapon can show its arc, and a line to its place on the model.</summary>
public abstract class UnitSlotFrame : Component
{
    /// <summary>The cell that shows the part; the frame of a locked slot has none, and no line.</summary>
    [Authored] public SceneObject? prefabPartGridDragButton;

    [Authored] public LineRenderer? lineRenderer;

    private SlotShowPosition _showPosition;
    private bool _showRangeAndLine;

    /// <summary>None while the frame waits in the pool.</summary>
    public Slot? slot { get; private set; }

    protected abstract bool wantsRange { get; }

    /// <summary>The edge of the frame that faces the model.</summary>
    private Vector2 lineStart => _showPosition switch
    {
        SlotShowPosition.Left => new Vector2(rect.width / 2, 0),
        SlotShowPosition.Right => new Vector2(-rect.width / 2, 0),
        SlotShowPosition.TopLeft or SlotShowPosition.TopRight => new Vector2(0, -rect.height / 2),
        SlotShowPosition.Bottom => new Vector2(0, rect.height / 2),
        _ => Vector2.zero,
    };

    protected UIRect rect => sceneObject.uiRect!;

    public virtual void Set(CustomUnit unit, Slot slot, SlotShowPosition showPosition) => (this.slot, _showPosition) = (slot, showPosition);

    public virtual void Free()
    {
        HideRange(fade: false);
        slot = null;
    }

    protected override void OnEnable() => HideRange(fade: false);

    protected override void OnStep()
    {
        if (slot == null || lineRenderer == null || _showPosition == SlotShowPosition.Inside) return;
        if (wantsRange) ShowRange(slot, lineRenderer);
        else if (_showRangeAndLine) HideRange(fade: true);
    }

    protected T MakeCell<T>() where T : PartCell
    {
        var cell = SceneObject.Instantiate(prefabPartGridDragButton!, sceneObject);
        cell.SetActive(false);
        return cell.Get<T>()!;
    }

    // The line follows in each frame, since the frame swells while a part is dragged.
    private void ShowRange(Slot shown, LineRenderer line)
    {
        if (!_showRangeAndLine) shown.ShowRange();
        _showRangeAndLine = line.enabled = true;
        line.SetPoints(lineStart, rect.FromScreen(Camera.main!.ToScreen(shown.sceneObject.position)));
    }

    private void HideRange(bool fade)
    {
        _showRangeAndLine = false;
        slot.Living()?.HideRange(fade);
        if (lineRenderer != null) lineRenderer.enabled = false;
    }
}
