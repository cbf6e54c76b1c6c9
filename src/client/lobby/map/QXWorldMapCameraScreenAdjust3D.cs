namespace Game;

/// <summary>Fits a camera with perspective to the safe area; a tall screen gets a wider view.</summary>
public sealed class QXWorldMapCameraScreenAdjust3D : Component
{
    private const float tall = 2.01f;

    protected override void OnCreate() => Set(sceneObject.Get<Camera>()!);
    protected override void OnStart() => Set(sceneObject.Get<Camera>()!);

    public static void Set(Camera camera)
    {
        camera.fieldOfView = Screen.safeArea.height / Screen.safeArea.width > tall ? 65 : 60;
        camera.viewport = QXWorldMapCameraScreenAdjust.viewport;
    }
}
