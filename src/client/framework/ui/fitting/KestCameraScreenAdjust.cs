namespace Game;

/// <summary>Lets a camera show the world in the safe part of the screen in the same size as on a screen without insets.</summary>
public sealed class KestCameraScreenAdjust : Component
{
    /// <summary>Half the height of the world on a screen without insets.</summary>
    [Authored] public float orthographicSize = 2425;

    private float _screenHalfWidth;

    public float screenHalfHeight => orthographicSize;
    public float screenHalfWidth => _screenHalfWidth;

    protected override void OnStart() => Adjust(Screen.safeArea);

    internal void Adjust(Rect safe)
    {
        var camera = sceneObject.Get<Camera>()!;
        var view = camera.viewport = SafeView.Viewport(safe);
        camera.halfHeight = orthographicSize / view.height;
        _screenHalfWidth = camera.halfHeight * view.width * Screen.width / (view.height * Screen.height);
    }
}
