namespace Game;

/// <summary>Stand-in: of the ship editor's events, only what others ask for.</summary>
public static class QXUnitEditorUIEvent
{
    public static int curUnitId;
    public static PartGridDragButton? partDragging;

    static QXUnitEditorUIEvent() => Engine.OnReset(() => (curUnitId, partDragging) = (0, null));

    public static void UnitRecalc() { }

    public static void BeginDrag(PartGridDragButton button) => partDragging = button;

    public static void EndDrag(DataPart partData) => partDragging = null;

    public static void CancelDrag()
    {
        partDragging.Living()?.CancelDrag();
        partDragging = null;
    }
}
