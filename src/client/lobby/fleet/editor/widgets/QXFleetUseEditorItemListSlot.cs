namespace Game;

/// <summary>A cell of the editor's list.</summary>
public sealed class QXFleetUseEditorItemListSlot : QX2FleetItemListSlot;
