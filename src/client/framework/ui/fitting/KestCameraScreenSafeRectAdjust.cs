namespace Game;

/// <summary>Keeps the picture of a camera inside the safe part of the screen.</summary>
public sealed class KestCameraScreenSafeRectAdjust : Component
{
    protected override void OnStart() => sceneObject.Get<Camera>()!.viewport = SafeView.Viewport(Screen.safeArea);
}
