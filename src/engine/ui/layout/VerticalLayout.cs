namespace Orrery;

/// <summary>Places the children one below the other.</summary>
public sealed class VerticalLayout : LineLayout
{
    internal override int mainAxis => 1;
}
