namespace Orrery;

/// <summary>What rows and columns have in common.</summary>
public abstract class LineLayout : LayoutGroup
{
    [Authored] public float spacing { get; set; }

    /// <summary>Gives the children the width that they prefer.</summary>
    [Authored] public bool setsWidth { get; set; }

    /// <summary>Gives the children the height that they prefer.</summary>
    [Authored] public bool setsHeight { get; set; }

    /// <summary>Shares room that is left over among the children.</summary>
    [Authored] public bool expandsWidth { get; set; }

    [Authored] public bool expandsHeight { get; set; }
}
