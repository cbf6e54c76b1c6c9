namespace Game;

/// <summary>Characteristics for the units of one name, or of names that contain it.</summary>
public sealed class UnitNameChar(string name)
{
    public readonly string name = name;
    public readonly List<Characteristic> chars = [];
}
