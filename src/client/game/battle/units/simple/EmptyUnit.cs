namespace Game;

/// <summary>The battle's environment, as the caster of its events, or the place of a base where there is none.</summary>
public class EmptyUnit : MarkerUnit;
