namespace Orrery;

/// <summary>What a finger did in this frame; began and ended last exactly one frame each.</summary>
public enum TouchPhase { Began, Moved, Stationary, Ended }
