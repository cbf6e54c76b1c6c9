namespace Game;

/// <summary>The cruise fleets of a participant.</summary>
public partial class DataCruiseFleetList;
