namespace Game;

/// <summary>A star that twinkles and, the nearer it is, drifts along with the others.</summary>
public sealed class QXStar : Component
{
    private const float driftSpeed = 4;

    private static Vector2? _moveDir;

    /// <summary>By depth layer: the smallest and the largest scale, and the seconds of a twinkle.</summary>
    private static readonly (float smallest, float largest, float quickest, float slowest)[] layers =
    [
        (0.3f, 0.8f, 2, 4), (0.4f, 0.8f, 1, 2), (0.5f, 0.7f, 0.5f, 1.5f),
    ];

    [Authored] public SpriteRenderer m_Renderer = null!;
    [Authored] public SpriteRenderer m_HaloRenderer = null!;

    private (float min, float max) coreAlpha, haloAlpha;
    private float circle = 1;
    private float modeRate;
    private int layer;

    static QXStar() => Engine.OnReset(() => _moveDir = null);

    protected override void OnCreate()
    {
        _moveDir ??= new Vector2(LookRandom.Range(0, 2) == 0 ? -1 : 1, LookRandom.Range(-0.3f, 0.3f)).normalized;
        modeRate = LookRandom.Range(0.5f, 1.5f);
        coreAlpha = (m_Renderer.color.a / LookRandom.Range(3f, 5), m_Renderer.color.a);
        haloAlpha = (m_HaloRenderer.color.a / LookRandom.Range(8f, 10), m_HaloRenderer.color.a);
    }

    // Battles begin with a pause, in which the stars shall already differ.
    protected override void OnStart() => Twinkle();

    public void SetDepthLayer(int l)
    {
        layer = l;
        if (l < 0 || l >= layers.Length) return;
        var (smallest, largest, quickest, slowest) = layers[l];
        var scale = LookRandom.Range(smallest, largest) * sceneObject.localScale.x;
        sceneObject.localScale = new Vector3(scale, scale, 1);
        circle = LookRandom.Range(quickest, slowest);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        Twinkle();
        if (layer > 0) Drift();
    }

    private void Twinkle()
    {
        var part = Wave.Triangle(Time.now, circle);
        Fade(m_Renderer, coreAlpha, part);
        Fade(m_HaloRenderer, haloAlpha, part);
    }

    private static void Fade(SpriteRenderer renderer, (float min, float max) alpha, float part) =>
        renderer.color = renderer.color.WithAlpha(float.Lerp(alpha.min, alpha.max, part));

    /// <summary>What leaves the field on one side comes back on the other.</summary>
    private void Drift()
    {
        var place = sceneObject.position + (Vector3)(_moveDir!.Value * (driftSpeed * layer * modeRate * Time.step));
        sceneObject.position = new Vector3(Wrap(place.x, QXConst.battleFieldHalfX), Wrap(place.y, QXConst.battleFieldHalfY), place.z);
    }

    private static float Wrap(float place, float half) => MathF.Abs(place) > half ? place - MathF.CopySign(2 * half, place) : place;
}
