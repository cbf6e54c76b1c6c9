namespace Game;

/// <summary>Lets an orthographic camera see the same width of the world on any screen, within the safe area.</summary>
public sealed class QXWorldMapCameraScreenAdjust : Component
{
    [Authored] public float referenceCameraHalfWidth = 1350;

    private bool _init;

    public float screenHalfWidth => referenceCameraHalfWidth;
    public float screenHalfHeight => orthographicSize;
    public float orthographicSize { get; private set; }

    /// <summary>The pixels that a map fills: all of them, unless the foot of the screen is unsafe.</summary>
    internal static Rect area => Screen.safeArea is { y: > 0.01f } safe
        ? new Rect(safe.x, safe.y, Math.Min(safe.width, Screen.width), Math.Min(safe.height, Screen.height))
        : new Rect(0, 0, Screen.width, Screen.height);

    internal static Rect viewport =>
        new(area.x / Screen.width, area.y / Screen.height, area.width / Screen.width, area.height / Screen.height);

    protected override void OnStart() => Init();

    public void Init()
    {
        if (_init) return;
        _init = true;
        orthographicSize = area.height * referenceCameraHalfWidth / area.width;
        var camera = sceneObject.Get<Camera>()!;
        camera.halfHeight = orthographicSize;
        camera.viewport = viewport;
    }
}
