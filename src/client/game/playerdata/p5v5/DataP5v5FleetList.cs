namespace Game;

/// <summary>The five-versus-five fleets of a participant.</summary>
public partial class DataP5v5FleetList;
