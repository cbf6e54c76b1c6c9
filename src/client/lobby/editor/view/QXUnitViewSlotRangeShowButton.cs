namespace Game;

/// <summary>Switches the arcs of the ship that is looked at.</summary>
public class QXUnitViewSlotRangeShowButton : SlotRangeShowButton<QXUnitViewUIEvent>;
