namespace Game;

/// <summary>Chooses a layer of the ship that is looked at.</summary>
public class QXUnitViewSlotLayerButton : SlotLayerButton<QXUnitViewUIEvent>;
