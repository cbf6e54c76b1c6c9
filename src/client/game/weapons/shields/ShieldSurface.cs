namespace Game;

/// <summary>A ball of six-sided cells: it builds up from one side, and rings of light run over it from where it is hit.</summary>
public sealed class ShieldSurface : Component
{
    private const int cellCount = 260;
    private const int corners = 6;

    /// <summary>A cell is its middle and then its corners.</summary>
    private const int verticesOfCell = corners + 1;

    /// <summary>How wide a ripple is, as a part of its way; and the edge that builds the ball up, as a part of that.</summary>
    private const float softness = 0.3f;

    /// <summary>How much is seen of cells at rest, where the ball is densest: on its rim.</summary>
    private const float restingAlpha = 0.3f;

    /// <summary>A picture of the whole ball, on an object that doesn't turn with it.</summary>
    [Authored] public SpriteRenderer? glow;

    [Authored] public float radius = 0.5f;
    [Authored] public float activationTime = 0.6f;
    [Authored] public float rippleTime = 0.7f;

    /// <summary>The colours of the glow, of the middles of cells, of their edges, and of ripples.</summary>
    [Authored] public Color mainColor = Color.white;

    [Authored] public Color textureColor = Color.grey;
    [Authored] public Color patternColor = Color.white;
    [Authored] public Color hitColor = Color.white;

    /// <summary>The side in the world from which it builds up.</summary>
    public Vector3 direction = Vector3.up;

    /// <summary>Off where no camera draws the shield, which spares it its cells; on again with the next activation.</summary>
    public bool isSeen = true;

    private readonly List<Ripple> ripples = [];
    private MeshRenderer cells = null!;
    private Vector3[] middles = [];

    /// <summary>How far it has built up, from 0 to 1.</summary>
    private float shown = 1;

    /// <param name="point">In the space of the node, with which it moves.</param>
    private readonly record struct Ripple(SceneObject node, Vector3 point, float radius, float start);

    public bool isOn { get; private set; } = true;
    public int rippleCount => ripples.Count;
    public Renderer?[] renderers => [cells, glow];

    protected override void OnCreate()
    {
        cells = new SceneObject("Cells", sceneObject).Add<MeshRenderer>();
        cells.material = Material.additive;
        middles = [.. Enumerable.Range(0, cellCount).Select(SpreadOnBall)];
        cells.mesh = new Mesh
        {
            vertices = [.. middles.SelectMany(Cell).Select(point => point * radius)],
            uv = new Vector2[cellCount * verticesOfCell],
            colors = new Color[cellCount * verticesOfCell],
            triangles = [.. Enumerable.Range(0, cellCount).SelectMany(Triangles)],
        };
    }

    /// <summary>Points on a spiral with the golden angle lie nearly evenly.</summary>
    private static Vector3 SpreadOnBall(int index)
    {
        var y = 1 - (2 * index + 1f) / cellCount;
        var (sin, cos) = MathF.SinCos(index * MathF.PI * (3 - MathF.Sqrt(5)));
        return new Vector3(cos, 0, sin) * MathF.Sqrt(1 - y * y) + Vector3.up * y;
    }

    private static IEnumerable<Vector3> Cell(Vector3 middle)
    {
        var size = 1.65f / MathF.Sqrt(cellCount);
        var east = new Vector3(middle.z, 0, -middle.x).normalized;
        var north = (Vector3.up - middle * middle.y).normalized;
        yield return middle;
        for (var corner = 0; corner < corners; corner++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * corner / corners);
            yield return middle + (east * cos + north * sin) * size;
        }
    }

    private static IEnumerable<int> Triangles(int cell) =>
        from corner in Enumerable.Range(0, corners)
        from vertex in new[] { 0, 1 + corner, 1 + (corner + 1) % corners }
        select cell * verticesOfCell + vertex;

    public void Switch(bool on, bool animated)
    {
        isOn = on;
        if (!animated) shown = on ? 1 : 0;
    }

    /// <summary>Turns the cells about the upright axis of its object.</summary>
    public void Spin(float degrees) => cells.sceneObject.localAngles = new Vector3(0, (cells.sceneObject.localAngles.y + degrees) % 360);

    /// <summary>Sends a ripple from a point in the world as far as the radius.</summary>
    public void Hit(SceneObject node, Vector3 point, float radius) => ripples.Add(new Ripple(node, node.ToLocal(point), radius, Time.now));

    public void HideRipples() => ripples.Clear();
    protected override void OnEnable() => isSeen = true;

    protected override void OnDisable() => HideRipples();

    protected override void OnLateStep()
    {
        shown = Math.Clamp(shown + (isOn ? Time.step : -Time.step) / MathF.Max(activationTime, float.Epsilon), 0, 1);
        while (ripples is [var oldest, ..] && Time.now >= oldest.start + rippleTime) ripples.RemoveAt(0);
        cells.enabled = shown > 0 && isSeen;
        if (glow != null) glow.color = mainColor.WithAlpha(mainColor.a * shown);
        for (var cell = 0; cell < cellCount && cells.enabled; cell++) Paint(cell);
    }

    private void Paint(int cell)
    {
        var place = cells.sceneObject.ToWorld(middles[cell] * radius);
        var outward = cells.sceneObject.Direction(middles[cell]).normalized;
        var fromStart = (1 - Vector3.Dot(outward, direction)) / 2;
        var built = Math.Clamp((shown * (1 + softness) - fromStart) / softness, 0, 1);
        var nearRim = 1 - outward.z * outward.z;
        var resting = restingAlpha * nearRim * nearRim;
        var light = MathF.Min(1, LightAt(place) + 2 * built * (1 - built));

        // The far half of the ball would only blur the near one.
        var seen = outward.z > 0 ? 0 : built;
        var colors = cells.mesh!.colors.AsSpan(cell * verticesOfCell, verticesOfCell);
        colors.Fill(Mix(patternColor, resting, light, seen));
        colors[0] = Mix(textureColor, resting / 2, light / 3, seen);
    }

    private Color Mix(Color own, float resting, float light, float seen) =>
        Color.Lerp(own, hitColor, light).WithAlpha(seen * MathF.Min(1, own.a * resting + hitColor.a * light));

    private float LightAt(Vector3 place)
    {
        var light = 0f;
        foreach (var ripple in ripples)
        {
            var age = (Time.now - ripple.start) / rippleTime;
            var offWave = MathF.Abs(Vector3.Distance(place, ripple.node.ToWorld(ripple.point)) / ripple.radius - age);
            light += MathF.Max(0, 1 - offWave / softness) * (1 - age);
        }

        return light;
    }
}
