namespace Game;

/// <summary>Knows the planets of the endless levels.</summary>
public partial class QXEndlessPlanetHelper : Component
{
    /// <summary>The names of their models, level after level.</summary>
    public static readonly int[] plants = [1, 2, 4, 5, 8, 9, 13, 14, 16, 18, 23, 25, 28, 31, 33, 37, 38, 39];
}
