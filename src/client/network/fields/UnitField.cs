namespace Game;

/// <summary>The short names under which a generic unit holds its values.</summary>
public static class UnitField
{
    public const string name = "n";

    /// <summary>0 while the unit is locked.</summary>
    public const string level = "l";

    public const string stars = "s";
    public const string blueprints = "b";
    public const string drivers = "d";

    /// <summary>By slot: the id of the pilot in it, 0 for none.</summary>
    public const string slotDrivers = "i";

    /// <summary>By slot: its level, 0 while it is locked.</summary>
    public const string slotLevels = "sl";
}
