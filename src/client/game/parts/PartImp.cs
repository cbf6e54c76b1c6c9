namespace Game;

/// <summary>Gives a part its behaviour and adds its values to the unit when that recalculates.</summary>
public abstract class PartImp : Component;
