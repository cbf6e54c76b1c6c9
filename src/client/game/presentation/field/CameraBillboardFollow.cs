namespace Game;

/// <summary>Keeps its object turned like a camera, and beside another object.</summary>
public sealed class CameraBillboardFollow : CameraBillboard
{
    [Authored] public SceneObject? target;
    [Authored] public Vector3 offset;

    protected override void OnLateStep()
    {
        base.OnLateStep();
        if (target != null) sceneObject.position = target.position + offset;
    }
}
