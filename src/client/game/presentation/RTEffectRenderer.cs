namespace Game;

/// <summary>Shows the baked outline or glow of a unit behind it, in any colour.</summary>
public sealed class RTEffectRenderer : Component
{
    /// <summary>Lets its alpha pulse.</summary>
    public bool alphaBreath;

    private RenderTexture? m_RT;
    private Material m_Material = null!;

    public Color color { get => m_Material.color; set => m_Material.color = value; }

    /// <summary>A unit is baked once for each type.</summary>
    public static RTEffectRenderer FindOrCreate(Unit unit, RTEffectType type)
    {
        var name = $"{type}Renderer";
        if (unit.sceneObject.Find(name)?.Get<RTEffectRenderer>() is { } known) return known;
        var (w, h) = (unit.bound.extents.x * 2, unit.bound.extents.y * 2);
        var picture = RTEffectGenerator.Inst.Create(type, unit.sceneObject, ref w, ref h);
        var renderer = new SceneObject(name, unit.sceneObject) { layer = unit.sceneObject.layer }.Add<RTEffectRenderer>();
        renderer.sceneObject.localPosition = Vector3.forward;
        renderer.Init(picture, w, h);
        return renderer;
    }

    public void Show() => sceneObject.SetActive(true);
    public void Hide() => sceneObject.SetActive(false);

    private void Init(RenderTexture? picture, float w, float h)
    {
        m_RT = picture;
        m_Material = RTEffectGenerator.MaterialOf("Render");
        m_Material.texture = picture;
        var body = sceneObject.parent!.GetInChildren<Renderer>();
        var quad = sceneObject.Add<MeshRenderer>();
        quad.mesh = Mesh.Quad(w, h);
        quad.material = m_Material;
        // Depth puts it behind the unit only within the unit's own layer and order.
        if (body != null) (quad.sortingLayer, quad.sortingOrder) = (body.sortingLayer, body.sortingOrder);
    }

    protected override void OnStep()
    {
        if (alphaBreath) color = color.WithAlpha(0.7f + 0.3f * Wave.Triangle(Time.now, 1));
    }

    protected override void OnDestroy()
    {
        Destroy(m_Material);
        Destroy(m_RT);
    }
}
