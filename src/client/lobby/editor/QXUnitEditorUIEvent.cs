namespace Game;

/// <summary>The hub of the ship editor; it also knows the part that is being dragged.</summary>
public sealed class QXUnitEditorUIEvent : UnitHub<QXUnitEditorUIEvent>
{
    static QXUnitEditorUIEvent() => Engine.OnReset(() =>
    {
        Init();
        partDragging = null;
    });

    public static event Action<int, DataPart>? onPartBeginDrag, onPartEndDrag;

    public static PartGridDragButton? partDragging { get; private set; }

    public static bool inDragging => partDragging != null;

    public static new void Init()
    {
        UnitHub<QXUnitEditorUIEvent>.Init();
        onPartBeginDrag = onPartEndDrag = null;
    }

    public static void BeginDrag(PartGridDragButton button)
    {
        partDragging = button;
        onPartBeginDrag?.Invoke(curUnitId, button.partData!);
    }

    public static void EndDrag(DataPart partData)
    {
        onPartEndDrag?.Invoke(curUnitId, partData);
        partDragging = null;
    }

    /// <summary>Sends a part that is being dragged back to where it came from.</summary>
    public static void CancelDrag()
    {
        if (partDragging.Living() is { } button)
        {
            EndDrag(button.partData!);
            button.CancelDrag();
        }
        partDragging = null;
    }

    /// <summary>The button that a drop brings, if it is one whose drag is still going on.</summary>
    internal static PartGridDragButton? DroppedBy(PointerEvent e) =>
        e.dragged.Living()?.Get<PartGridDragButton>() is { inDragging: true } button ? button : null;
}
