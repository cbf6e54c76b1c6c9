namespace Game;

/// <summary>The visible side of a unit, a part or a bullet: its bounds, its points, its effects and its animations.</summary>
public partial class Model : Component
{
    /// <summary>The part of the radius that surely lies inside the picture.</summary>
    private const float innerPart = 0.707f;

    /// <summary>How many hits can be seen at once on a ship in heavy fire.</summary>
    private const int roomForEffects = 64;

    [Authored] public Renderer? mainRenderer;
    [Authored] public Collider? mainCollider;

    /// <summary>What is tagged "ModelSub": further parts of the picture.</summary>
    public readonly List<SceneObject> modelSubs = [];

    public readonly List<Renderer> modelRenderers = [];

    /// <summary>What is tagged "Fix": effects that are built into the template.</summary>
    public readonly List<SceneObject> fixEffects = [];

    /// <summary>The models of the unit's weapons.</summary>
    public readonly List<Model> childModels = [];

    public Animator[] animators = [];
    public SpriteAnim[] spriteAnims = [];

    public InfoEffectList infoEffectList = new();
    public InfoModel? infoModel;

    public Color color;
    public float scale = 1;
    public int faction;
    public float boundRadius;

    /// <summary>The model's bounds, seen from its own position.</summary>
    public Bounds bound;

    public Vector3 boundCenter2;
    public float boundRadius2;

    /// <summary>What others have attached; destroyed with the model.</summary>
    public readonly List<SceneObject> extraObjects = [];

    private readonly Dictionary<string, SceneObject> _points = [];
    private readonly Dictionary<string, List<SceneObject>> _pointLists = [];
    private SceneObject? effectNode, genNode;

    public Animator? animator => animators is [var first, ..] ? first : null;
    public Style style => Common.factions[faction].style;

    /// <summary>Makes a model by its name, which can be that of a record or of a template; without either it is an empty object.</summary>
    public static Model CreateModel(string modelName, int faction, Color color, float scale, string skin)
    {
        var info = modelName == "" ? null : InfoModel.GetIfHas(modelName);
        var model = Make(info is null ? InfoModel.LoadModelType(modelName) : info.infoBasic.prefabType, modelName);
        model.New(info, null, color.a > 0 ? color : Common.factions[faction].mainColor, faction, scale, skin);
        return model;
    }

    private static Model Make(SceneObject? template, string name) =>
        (template != null ? SceneObject.Instantiate(template) : new SceneObject(name)).GetOrAdd<Model>();

    protected override void OnCreate()
    {
        animators = [.. sceneObject.GetAllInChildren<Animator>()];
        KestTransformFind.FindChildrenWithTag(sceneObject, "ModelSub", modelSubs);
        KestTransformFind.FindChildrenWithTag(sceneObject, "Fix", fixEffects);
        foreach (var sub in modelSubs)
            if (sub.Get<Renderer>() is { } renderer) modelRenderers.Add(renderer);
        if (mainRenderer == null) mainRenderer = sceneObject.GetInChildren<Renderer>();
        if (mainRenderer != null && !modelRenderers.Contains(mainRenderer)) modelRenderers.Add(mainRenderer);
        if (mainCollider == null) mainCollider = FindCollider();
    }

    protected override void OnDestroy() => DeleteExtraObject();

    /// <summary>Prepares a model that was just made from its template.</summary>
    /// <param name="scale">0 or less leaves the size of the template.</param>
    public void New(InfoModel? infoModel, InfoEffectList? effectList, Color color, int faction, float scale, string skinName)
    {
        this.infoModel = infoModel;
        this.color = color;
        this.faction = faction;
        this.scale = scale > 0 ? scale : 1;
        sceneObject.localScale *= this.scale;
        foreach (var part in sceneObject.GetAllInChildren<ISetColor>()) part.SetColor(color);
        MergeEffects(skinName, effectList);
        effectOnChildren = EffectManager.CreateChildrenEffects(this);
        PrepareEffects();
        spriteAnims = [.. sceneObject.GetAllInChildren<SpriteAnim>()];
        CalcBound(sceneObject, mainCollider, out bound, out boundRadius, out boundCenter2, out boundRadius2, isInitZeroAngles: true);
    }

    /// <summary>Gives the sprites of a simple unit the look of its faction.</summary>
    public void NewforSimpleUnit()
    {
        var look = DefineModelStyle.GetSpriteLook(Common.factions[faction].spriteLookStyle, name);
        if (string.IsNullOrEmpty(look)) return;
        foreach (var renderer in modelRenderers)
        {
            if (renderer is not SpriteRenderer { sprite: { } sprite } shown) continue;
            var other = KestResourceManager.instance!.LoadAsset<Sprite>("Model/SimpleUnit", $"Sprite/{sprite.name}-{look}");
            if (other is not null) shown.sprite = other;
        }
    }

    /// <summary>Stops everything that plays on it.</summary>
    public void Free()
    {
        using var effects = Scratch<Effect>.Rent();
        sceneObject.GetAllInChildren(effects.list);
        foreach (var effect in effects.list) effect.Stop();
        Tweens.Kill(this);
        BattleTimer.RemoveTimer(this);
        if (infoModel is null) return;
        foreach (var anim in infoModel.infoAnimList.Keys) UseAnimStop(anim);
    }

    private Collider? FindCollider() =>
        sceneObject.Get<Collider>() ?? sceneObject.FindDeep("Collider")?.Get<Collider>() ?? sceneObject.GetInChildren<Collider>();

    /// <summary>The size of an object by its collider, seen from its own position.</summary>
    public static void CalcBound(
        SceneObject transform, Collider? collider, out Bounds bound, out float boundRadius, out Vector3 center2, out float radius2,
        bool isInitZeroAngles)
    {
        var angles = transform.angles;
        if (!isInitZeroAngles) transform.angles = Vector3.zero;
        if (collider == null) collider = transform.Get<Collider>();
        bound = collider != null ? new Bounds(collider.bounds.center - transform.position, collider.bounds.extents) : default;
        if (!isInitZeroAngles) transform.angles = angles;
        boundRadius = bound.extents.length;
        (center2, radius2) = (bound.center, boundRadius * innerPart);
    }

    /// <summary>Adds the renderers of this model and of those that follow it.</summary>
    public List<Renderer> GetModelRenderer(List<Renderer>? list)
    {
        list ??= [];
        list.AddRange(modelRenderers);
        foreach (var model in childModels) model.GetModelRenderer(list);
        return list;
    }

    public List<SpriteRenderer> GetModelSpriteRenderer(List<SpriteRenderer>? list)
    {
        list ??= [];
        foreach (var renderer in modelRenderers)
            if (renderer is SpriteRenderer sprite) list.Add(sprite);
        foreach (var model in childModels) model.GetModelSpriteRenderer(list);
        return list;
    }

    public Renderer[] GetModelRendererArray() => [.. GetModelRenderer(null)];
    public SpriteRenderer[] GetModelSpriteRendererArray() => [.. GetModelSpriteRenderer(null)];

    /// <summary>Where effects sit that name no point; made when it is first needed, since shots do without.</summary>
    public SceneObject effectTempNode => effectNode.Living() ?? (effectNode = MakeNode("EffectNode", roomForEffects));

    /// <summary>Where others put what they attach.</summary>
    public SceneObject extraDefaultNode => genNode.Living() ?? (genNode = MakeNode("GenNode"));

    private SceneObject MakeNode(string nodeName, int room = 0) =>
        new(nodeName, sceneObject) { layer = sceneObject.layer, roomForChildren = room };

    /// <summary>All points of a name, in the order of the tree.</summary>
    public List<SceneObject> FindPoints(string name)
    {
        if (_pointLists.TryGetValue(name, out var points)) return points;
        points = [];
        KestTransformFind.FindChildren(sceneObject, name, points);
        _pointLists[name] = points;
        return points;
    }

    /// <summary>The point of a name, or the model's own object.</summary>
    public SceneObject FindPoint(string name) => FindPoint(name, sceneObject);

    /// <summary>The point of a name, or else where effects sit.</summary>
    public SceneObject FindPoint_Effect(string name) => FindPoint(name, effectTempNode);

    private SceneObject FindPoint(string name, SceneObject otherwise)
    {
        if (_points.TryGetValue(name, out var point)) return point;
        point = sceneObject.FindDeep(name) ?? otherwise;
        _points[name] = point;
        return point;
    }

    public void AddExtraObject(SceneObject obj) => extraObjects.Add(obj);

    public void DeleteExtraObject()
    {
        foreach (var extra in extraObjects)
            if (extra != null) Destroy(extra);
        extraObjects.Clear();
    }
}
