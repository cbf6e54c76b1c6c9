namespace Game;

/// <summary>Stands for a unit that couldn't be made.</summary>
public class ErrorUnit : MarkerUnit;
