/*
 * Draws the arc of a slot as a flat fan mesh and fades it by changing the alpha of its material.
 * Init must come first, since it builds the mesh from the slot's angles and takes the material;
 * Show and Hide then drive a tween, and OnStep keeps the colour current once the fan is fully
 * shown.
 */
namespace Game;

/// <summary>Shows the arc of a slot as a fan that fades in and out.</summary>
public class SlotRangeShow : Component
{
    private const float fadeSeconds = 0.25f;
    private const float degreesPerSegment = 1.5f;

    /// <summary>The radius of the arc.</summary>
    [Authored] public float length = 100;

    /// <summary>For a slot with a part and for an empty one.</summary>
    [Authored] public Color[] colors = [Color.white, Color.white];

    public Material m_Mat = null!;
    public Slot _slot = null!;

    /// <summary>Fully shown.</summary>
    public bool _inShow;

    /// <summary>Shown or fading in.</summary>
    public bool _startShow;

    private MeshRenderer fan = null!;

    /// <summary>
    /// Looked up at each use, so plugging a part in or out recolours a visible fan.
    /// </summary>
    private Color color => colors[_slot.partPlugin != null ? 0 : 1];

    public void Init(Slot slot)
    {
        _slot = slot;
        fan = sceneObject.GetOrAdd<MeshRenderer>();
        fan.sortingLayer = SortingLayer.UnderUnit;
        fan.sortingOrder = 1;
        fan.mesh = MakeFan(slot);
        fan.enabled = false;
        m_Mat = fan.TakeOwnMaterial();
    }

    private Mesh MakeFan(Slot slot)
    {
        // A range of 90 gives 60 segments, 61 rim points and 62 vertices with the centre. A range
        // of 100 gives 66, and the step is recomputed from that so the fan still ends exactly at
        // its edge.
        var segments = Numbers.Truncate(slot.range / degreesPerSegment);
        var first = slot.rotate - slot.range / 2;
        var step = slot.range / segments;
        var rim = Enumerable.Range(0, segments + 1).Select(k => (Vector3)(Angle.Direction(first + step * k) * length));
        return new Mesh
        {
            vertices = [default, .. rim],
            triangles = [.. Enumerable.Range(2, segments).SelectMany(k => new[] { 0, k, k - 1 })]
        };
    }

    public void Show()
    {
        if (_startShow) return;
        _startShow = fan.enabled = true;
        Fade(0, color.a, () => _inShow = true);
    }

    public void Hide(bool fade)
    {
        if (!fade)
        {
            // Stops a running fade, found by the id set in Fade, before the state is reset.
            Tweens.Kill(this);
            _inShow = false;
            Off();
        }
        else if (_inShow)
        {
            // Cleared before the fade starts, or OnStep would overwrite the falling alpha with the
            // full colour.
            _inShow = false;
            Fade(color.a, 0, Off);
        }
    }

    private void Off() => _startShow = fan.enabled = false;

    private void Fade(float from, float to, Action done) =>
        Tweens.Value(from, to, fadeSeconds, alpha => m_Mat.color = color.WithAlpha(alpha)).Unscaled().Id(this).OnDone(done);

    protected override void OnStep()
    {
        if (_inShow) m_Mat.color = color;
    }
}
