namespace Game;

/// <summary>The hub of the page that shows any player's ships; nothing is dragged there.</summary>
public sealed class QXUnitViewUIEvent : UnitHub<QXUnitViewUIEvent>;
