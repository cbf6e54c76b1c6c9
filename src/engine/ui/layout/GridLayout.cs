namespace Orrery;

/// <summary>Places the children in cells of one size, row by row.</summary>
public sealed class GridLayout : LayoutGroup
{
    [Authored] public Vector2 cellSize { get; set; } = new(100, 100);
    [Authored] public Vector2 spacing { get; set; }

    /// <summary>The number of columns; 0 takes as many as fit.</summary>
    [Authored] public int columns { get; set; }
}
