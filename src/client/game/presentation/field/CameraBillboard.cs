namespace Game;

/// <summary>Keeps its object turned like a camera.</summary>
public class CameraBillboard : Component
{
    /// <summary>Without one it is the main camera.</summary>
    [Authored] public Camera? targetCamera;

    protected override void OnLateStep()
    {
        var camera = targetCamera != null ? targetCamera : Camera.main;
        if (camera != null) sceneObject.angles = camera.sceneObject.angles;
    }
}
