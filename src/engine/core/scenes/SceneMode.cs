namespace Orrery;

/// <summary>Whether a new scene takes the place of all others or comes beside them.</summary>
public enum SceneMode { Single, Additive }
