namespace Orrery;

/// <summary>The numbers of a property that a tween changes.</summary>
[Flags]
internal enum Axes { X = 1, Y = 2, Z = 4, W = 8, XY = X | Y, All = X | Y | Z | W }
