namespace Game;

/// <summary>Moves the ships of a battle around each other.</summary>
public class RVO2DSimulator : Component;
