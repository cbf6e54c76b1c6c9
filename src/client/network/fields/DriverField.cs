namespace Game;

/// <summary>The short names under which the pilot of a generic unit holds his values.</summary>
public static class DriverField
{
    public const string name = "n";
    public const string quality = "q";
    public const string level = "l";
    public const string stars = "s";
}
