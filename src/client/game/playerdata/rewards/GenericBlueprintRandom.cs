namespace Game;

/// <summary>Has nothing to it; scripts can make one.</summary>
public class GenericBlueprintRandom;
