namespace Game;

/// <summary>Where an extension sits on the hull.</summary>
public enum ExtendType
{
    Up, Side, Front, Back,
}
