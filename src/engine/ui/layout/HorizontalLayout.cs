namespace Orrery;

/// <summary>Places the children side by side, from left to right.</summary>
public sealed class HorizontalLayout : LineLayout
{
    internal override int mainAxis => 0;
}
