namespace Orrery;

/// <summary>Places the children one below the other.</summary>
public sealed class VerticalLayout : LineLayout;
