namespace Orrery;

/// <summary>The way in which a filled image appears: from the left, from the bottom, or clockwise from the top.</summary>
public enum FillKind { Horizontal, Vertical, Radial }
