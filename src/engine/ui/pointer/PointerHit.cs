namespace Orrery;

/// <summary>One object under a point of the screen.</summary>
public readonly record struct PointerHit(SceneObject target, Camera? camera, Vector3 worldPosition);
