namespace Game;

/// <summary>The fleet that a player takes into standard battles.</summary>
public partial class DataFleetInUse;
