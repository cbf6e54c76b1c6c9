/*
 * Draws five nested frames as a single mesh on a child of the target. Create adds the component
 * and calls Init, which builds the geometry once and hides it; after that only the vertex colours
 * change. Show starts a sweep, and OnStep counts m_AnimTimer down, turns it into an alpha for each
 * frame and begins again at zero until Hide.
 */
namespace Game;

/// <summary>Marks a unit or an object with upright frames that light up from the outside in.</summary>
public sealed class TargetSelectEffect : Component
{
    private const int frameCount = 5;

    /// <summary>The width of a frame, and the length of the ends of its strips, which aren't stretched.</summary>
    private const float cornerSize = 48;
    private const float animTime = 1;
    /// <summary>
    /// Four strips of two rows with four vertices each. OnStep finds the colours of a frame by this
    /// number, so it must change together with AddStrip.
    /// </summary>
    private const int verticesOfFrame = 32;

    private readonly Mesh mesh = new();
    private Material m_Material = null!;
    private float m_AnimTimer;

    public Color color
    {
        get => m_Material.color;
        set => m_Material.color = value;
    }

    public bool shown => sceneObject.activeSelf;

    /// <summary>
    /// Looks the child up by the name that Create gives it, so a unit keeps one marker for repeated
    /// calls.
    /// </summary>
    public static TargetSelectEffect FindOrCreateSelectEffect(Unit target) =>
        target.sceneObject.Find(nameof(TargetSelectEffect))?.Get<TargetSelectEffect>() ?? CreateSelectEffect(target);

    public static TargetSelectEffect CreateSelectEffect(Unit target) =>
        Create(target.boundRadius * 2.5f, target.boundRadius * 2.5f, target.sceneObject);

    public static TargetSelectEffect Create(float x, float y, SceneObject target)
    {
        var place = new SceneObject(nameof(TargetSelectEffect), target) { localPosition = new Vector3(0, 0, 1) };
        var effect = place.Add<TargetSelectEffect>();
        effect.Init(x, y, Color.white);
        return effect;
    }

    public void Init(float width, float height, Color color)
    {
        var texture = Assets.Load<Texture>("Misc/Image/TargetSelect");
        m_Material = new Material(Shader.sprite) { texture = texture, color = color.WithAlpha(0.5f) };
        var renderer = sceneObject.GetOrAdd<MeshRenderer>();
        renderer.mesh = mesh;
        renderer.material = m_Material;
        // Frame 0 is the innermost. Each one begins where the last ends: a width of 100 gives half
        // widths of 50, 98, 146 and so on.
        for (var frame = 0; frame < frameCount; frame++) AddFrame(width / 2 + cornerSize * frame, height / 2 + cornerSize * frame);
        // Needs the final number of vertices, so it follows the frames, and it comes before Hide,
        // which fills this array.
        mesh.colors = new Color[mesh.vertices.Length];
        Hide();
    }

    private void AddFrame(float halfWidth, float halfHeight)
    {
        Vector2 right = new(1, 0), up = new(0, 1);
        AddStrip(up, halfHeight, right, halfWidth);
        AddStrip(right, halfWidth, -up, halfHeight);
        AddStrip(-up, halfHeight, right, halfWidth);
        AddStrip(-right, halfWidth, -up, halfHeight);
    }

    /// <summary>Adds an outer and an inner row of four vertices, with three quads between them.</summary>
    private void AddStrip(Vector2 outwards, float distance, Vector2 along, float half)
    {
        var first = mesh.vertices.Length;
        AddRow(v: 1);
        AddRow(v: 0);
        // The outer row has the indices first to first + 3 and the inner row the next four, so at
        // + 4 lies opposite at. The first quad of a strip at 0 is 0, 1, 5 and 0, 5, 4.
        for (var at = first; at < first + 3; at++) mesh.triangles = [.. mesh.triangles, at, at + 1, at + 5, at, at + 5, at + 4];

        void AddRow(int v)
        {
            var middle = outwards * (distance + v * cornerSize);
            // The ends take a quarter of the texture each at a fixed length, and the middle half
            // takes up the rest, however long the strip is.
            Vector2 end = along * half, corner = along * (half - cornerSize);
            mesh.vertices = [.. mesh.vertices, middle - end, middle - corner, middle + corner, middle + end];
            mesh.uv = [.. mesh.uv, new(0, v), new(0.25f, v), new(0.75f, v), new(1, v)];
        }
    }

    public void Show()
    {
        if (shown) return;
        sceneObject.SetActive(true);
        m_AnimTimer = animTime;
    }

    public void Hide()
    {
        m_AnimTimer = 0;
        // Cleared so that the next Show doesn't begin with the colours of an old sweep.
        Array.Fill(mesh.colors, Color.white.WithAlpha(0));
        sceneObject.SetActive(false);
    }

    /// <summary>
    /// Init made this material for this marker alone, so it goes with it.
    /// </summary>
    protected override void OnDestroy() => Destroy(m_Material);

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        // The marker is a child of its target and would turn with it, so the angles are set back
        // in each step.
        sceneObject.angles = Vector3.zero;
        // The exact comparison works because the countdown is clamped to 0. The end of a sweep
        // stays for one more step before the next begins.
        if (m_AnimTimer == 0)
        {
            m_AnimTimer = animTime;
            return;
        }
        m_AnimTimer = MathF.Max(m_AnimTimer - Time.step, 0);
        for (var frame = 0; frame < frameCount; frame++)
            Array.Fill(mesh.colors, Color.white.WithAlpha(AlphaOf(frame)), frame * verticesOfFrame, verticesOfFrame);
    }

    /// <summary>Each frame is lit for its share of the sweep and fades during that of the next one.</summary>
    private float AlphaOf(int frame)
    {
        // With 0.7 of 1 second left the sweep is at 1.5: the outermost frame, 4, has faded to 0.5,
        // frame 3 is fully lit and frame 2 is still dark.
        var sweep = (1 - m_AnimTimer / animTime) * frameCount;
        var sharesSinceLit = sweep - (frameCount - 1 - frame);
        return sharesSinceLit < 0 ? 0 : Math.Clamp(2 - sharesSinceLit, 0, 1);
    }
}
