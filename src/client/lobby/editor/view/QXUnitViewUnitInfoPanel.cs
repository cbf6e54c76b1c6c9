namespace Game;

/// <summary>The name and values of the ship that is looked at.</summary>
public class QXUnitViewUnitInfoPanel : UnitInfoPanel<QXUnitViewUIEvent>;
