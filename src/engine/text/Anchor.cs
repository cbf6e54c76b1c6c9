namespace Orrery;

/// <summary>Where something lies in a rectangle: line by line from the upper left.</summary>
public enum Anchor { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }
