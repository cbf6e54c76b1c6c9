namespace Game;

/// <summary>The editor's switch for the arcs of weapons.</summary>
public class QXUnitEditorSlotRangeShowButton : SlotRangeShowButton<QXUnitEditorUIEvent>;
