namespace Game;

/// <summary>Draws the model that stands below it into a texture, for a cell of a list.</summary>
public sealed class QXFleetViewRRTCamera : Component
{
    /// <summary>The side of the texture, and half the height of the world that it shows.</summary>
    private static readonly (int pixels, float halfHeight) smallView = (256, 400), largeView = (512, 900);

    private Camera _camera = null!;
    private ShieldSurface? shield;

    public RenderTexture? rt { get; private set; }

    public bool inRendering => _camera.enabled;

    public SceneObject point => sceneObject;

    public static QXFleetViewRRTCamera Create(SceneObject parent, float offset) =>
        new SceneObject("FleetViewRRTCamera", parent) { localPosition = new Vector3(0, offset, 0) }.Add<QXFleetViewRRTCamera>();

    protected override void OnCreate()
    {
        _camera = sceneObject.Add<Camera>();
        _camera.enabled = false;
        _camera.clears = true;
        _camera.clearColor = new Color(0, 0, 0, 0);
        _camera.halfHeight = 600;
        (_camera.near, _camera.far) = (1, 3000);
    }

    protected override void OnDestroy() => Destroy(rt);

    public void Init(QX2GenericSource source)
    {
        var (pixels, halfHeight) = source.type == GenericType.Unit ? smallView : largeView;
        Destroy(rt);
        _camera.target = rt = new RenderTexture(pixels, pixels);
        _camera.halfHeight = halfHeight;
        shield = point.GetInChildren<ShieldSurface>();
        StopRender();
    }

    public void StartRender() => Switch(on: true);

    public void StopRender() => Switch(on: false);

    public void Render() => _camera.DrawNow();

    private void Switch(bool on)
    {
        _camera.enabled = on;
        // The model may have gone to another screen meanwhile.
        if (shield != null && point.children.Count > 0) shield.isSeen = on;
    }
}
