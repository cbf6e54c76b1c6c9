namespace Game;

/// <summary>Makes visual effects by the styles of the factions, and keeps the free ones for reuse.</summary>
public class EffectManager : Component
{
    private const float depth = -1;

    /// <summary>At the middle display level, one of so many hits is shown.</summary>
    private const int hitEffectCreateInterval = 2;

    private static readonly Dictionary<(Style, string, string), (string style, string key)> names = [];
    private static readonly Vector3 inFront = new(0, 0, -0.01f);

    /// <summary>The points of models that get an effect by their names: from which display level on, and one of how many.</summary>
    private static readonly ChildEffect[] childEffects =
    [
        new("Indicator", level: 1, interval: 0, intervalMiddle: 0),
        new("Drone", level: 1, interval: 0, intervalMiddle: 0),
        new("Light", level: 1, interval: 0, intervalMiddle: 2),
        new("Halo", level: 1, interval: 3, intervalMiddle: 4),
        new("Trail", level: 2, interval: 0, intervalMiddle: 2),
        new("MovePS", level: 2, interval: 0, intervalMiddle: 0),
    ];

    private static int hitEffectCreateCounter;

    private BattlePool<Effect> pool = null!;

    /// <summary>Holds the live effects that will be used again.</summary>
    private SceneObject goRecyclable = null!;

    private SceneObject goFix = null!;

    static EffectManager() => Engine.OnReset(() => manager = null);

    public static EffectManager? manager { get; private set; }

    /// <summary>The number of the battle; what carries another one is destroyed instead of reused.</summary>
    public int sceneCounter => pool.sceneCounter;

    /// <summary>Begins a scene; in each battle effects of earlier ones no longer come back.</summary>
    public static void Init()
    {
        if (manager == null)
        {
            manager = new SceneObject(nameof(EffectManager)).Add<EffectManager>();
            manager.sceneObject.KeepAcrossScenes();
        }
        if (Common.isInBattle) manager.pool.BeginBattle();

        // Which effects are left out mustn't depend on the scenes before.
        hitEffectCreateCounter = 0;
        foreach (var kind in childEffects) kind.counter = 0;
    }

    protected override void OnCreate()
    {
        pool = new BattlePool<Effect>(new SceneObject("Recycle", sceneObject), "EffectManager._GetFromRecycle: get null from Recycle");
        goRecyclable = new SceneObject("Public", sceneObject);
        goFix = new SceneObject("Fix", sceneObject);
    }

    /// <summary>Ends a battle: takes back what still plays and destroys what is too old.</summary>
    public static void Clear()
    {
        if (manager != null) manager.pool.Clear(manager.goRecyclable, Objection);
    }

    private static string? Objection(Effect effect)
    {
        if (effect.isFree) return "EffectManager: an already free effect found in goRecyclable!";
        return effect.recyclable ? null : "EffectManager: a not recyclable effect found in goRecyclable!";
    }

    public static Effect? CreateEffect(
        string effectType, string effectSubName, Style style, Vector3 position, SceneObject? follow, SceneObject? creator) =>
        CreateEffect(effectType, effectSubName, style, position, follow, default, creator);

    public static Effect? CreateEffect(
        string effectType, string effectSubName, Style style, Vector3 position, SceneObject? follow, Color effectColor,
        SceneObject? creator) =>
        CreateEffect(effectType, effectSubName, style, follow, creator, position, effectColor, 0, default);

    /// <summary>Shows an effect at a place in the world, from where it may follow an object. Null when the style shows nothing.</summary>
    public static Effect? CreateEffect(
        string effectType, string effectSubName, Style style, SceneObject? follow, SceneObject? creator, Vector3 position,
        Color effectColor, float effectScale, Vector3 eulerAngles)
    {
        if (manager == null || effectType == Const.NONE_EFFECT || effectSubName == Const.NONE_EFFECT) return null;
        var (name, key) = NameOf(style, effectType, effectSubName);
        if (DefineEffectStyle.Get(style, name) is not { protoType: { } template } look) return null;
        var effect = manager.pool.Take(key) ?? Make(template, key);
        effect.Forget();
        var place = effect.sceneObject;
        var list = look.recyclable ? manager.goRecyclable : manager.goFix;
        place.SetParent(follow != null ? follow : list, keepWorld: false);
        place.localScale = template.localScale * (Factor(look.scale) * Factor(effectScale));
        place.position = new Vector3(position.x, position.y, depth);
        place.localAngles = eulerAngles;
        place.SetActive(true);
        Stamp(effect, look, look.recyclable, creator);
        effect.Init(look.color.a > 0 ? look.color : effectColor, null);
        return effect;
    }

    /// <summary>Shows a hit, unless the display options leave it out. A colour without alpha stands for that of the faction.</summary>
    public static Effect? CreateHitEffect(string hitEffectName, int faction, Color effectColor, Vector3 position, SceneObject? follow)
    {
        if (!ShowsHit()) return null;
        var info = Common.factions[faction];
        return CreateEffect("Hit", hitEffectName, info.style, position, follow, effectColor.a > 0 ? effectColor : info.mainColor, null);
    }

    private static bool ShowsHit()
    {
        if (DisplayEffectDetailOption.hitEffectCreateLevel != 1) return DisplayEffectDetailOption.hitEffectCreateLevel > 1;
        hitEffectCreateCounter = (hitEffectCreateCounter + 1) % hitEffectCreateInterval;
        return hitEffectCreateCounter == 0;
    }

    /// <summary>Takes an effect back, or destroys one of an earlier battle.</summary>
    public static void Free(Effect effect)
    {
        if (effect.isFree) KestLog.Info($"EffectManager.Free: already free: {effect.name}");
        else if (!effect.recyclable) KestLog.Warning($"EffectManager.Free: a not recyclable effect call Free: {effect.name}");
        else if (manager == null) Destroy(effect.sceneObject);
        else
        {
            effect.isFree = true;
            manager.pool.Put(effect);
        }
    }

    private static Effect Make(SceneObject template, string name)
    {
        var place = SceneObject.Instantiate(template);
        place.name = name;
        place.tag = "Effect";
        var effect = place.Get<Effect>() ?? throw new InvalidOperationException($"the template {template.name} has no effect");
        EffectPostProcessingBehaviour.AddEffect(effect);
        return effect;
    }

    private static void Stamp(Effect effect, EffectStyle look, bool recyclable, SceneObject? creator)
    {
        effect.isFree = false;
        effect.recyclable = recyclable;
        effect.creater = creator;
        effect.effectPlayMode = look.mode;
        effect.sceneCounter = manager != null ? manager.sceneCounter : 0;
    }

    private static float Factor(float scale) => scale > 0 ? scale : 1;

    /// <summary>The names of the style and of the free objects, put together once.</summary>
    private static (string style, string key) NameOf(Style style, string type, string subName)
    {
        if (names.TryGetValue((style, type, subName), out var known)) return known;
        var name = subName == "" ? type : $"{type}_{subName}";
        return names[(style, type, subName)] = (name, $"{style}.{name}");
    }

    public static Effect? CreateAttachEffect(
        string effectType, string effectSubName, Model model, SceneObject pointOn, Color effectColor, float effectScale,
        Vector3 eulerAngles)
    {
        var name = NameOf(model.style, effectType, effectSubName).style;
        if (DefineEffectStyle.Get(model.style, name) is not { protoType: not null } look) return null;
        return Attach(look, model, pointOn, isChild: false, effectColor, effectScale, eulerAngles);
    }

    /// <summary>The effect of a point whose name begins with its type; what follows an underline chooses a look.</summary>
    public static Effect? CreateChildAttachEffect(string effectType, Model model, SceneObject point)
    {
        var name = QXUtils.GetStyleFromName(effectType, point.name);
        if (DefineEffectStyle.Get(model.style, name) is not { protoType: not null } look) return null;
        if (look.mode == EffectPlayMode.OneOff)
        {
            EngineLog.Error($"CreateChildAttachEffect: cannot create OneOff Effect for child-attach-effect： {name}");
            return null;
        }
        return Attach(look, model, point, isChild: true, default, 0, default);
    }

    /// <summary>Gives the points of a model their effects; those that have one play it.</summary>
    public static List<Effect?> CreateChildrenEffects(Model model)
    {
        var made = new List<Effect?>();
        // The new effects become children of the points, not of the model.
        foreach (var point in model.sceneObject.children)
            foreach (var kind in childEffects)
            {
                if (!kind.Fits(point) || !kind.IsDue(DisplayEffectDetailOption.childEffectCreateLevel)) continue;
                if (point.children.Count == 0) made.Add(CreateChildAttachEffect(kind.prefix, model, point));
                else if (point.children[0].Get<Effect>() is { } own) own.Play("");
            }
        return made;
    }

    /// <summary>Gives the effects of the points below an object the colour of a unit's faction.</summary>
    public static void RestartEffect(SceneObject transform, Unit unit)
    {
        foreach (var point in transform.children)
        {
            if (point.children.Count == 0 || !Array.Exists(childEffects, kind => kind.Fits(point))) continue;
            if (point.children[0].Get<Effect>() is { } effect) effect.Init(Common.factions[unit.faction].mainColor, effect.model);
        }
    }

    private static Effect Attach(EffectStyle look, Model model, SceneObject point, bool isChild, Color wanted, float scale, Vector3 angles)
    {
        var effect = Make(look.protoType!, look.protoType!.name);
        var place = effect.sceneObject;
        var own = place.localScale;
        var size = SizeOn(point, model, look) * (Factor(scale) * Factor(look.scale));
        place.SetParent(point, keepWorld: false);
        place.localScale = new Vector3(size.x * own.x, size.y * own.y, size.z * own.z);
        (place.localPosition, place.localAngles) = (inFront, angles);
        effect.SortOrder(model.mainRenderer, look.sortOrder);
        Stamp(effect, look, look.recyclable && !isChild, model.sceneObject);
        var effectParams = point.Get<EffectParams>();
        effect.Init(ColorOn(effectParams, model, look, wanted), isChild ? null : model);
        if (effectParams != null) effect.ApplyParams(effectParams);
        return effect;
    }

    private static Color ColorOn(EffectParams? point, Model model, EffectStyle look, Color wanted)
    {
        if (look.color.a > 0) return look.color;
        if (wanted.a > 0) return wanted;
        return point != null && point.useColor ? point.color : model.color;
    }

    private static Vector3 SizeOn(SceneObject point, Model model, EffectStyle look)
    {
        if (look.modelScaleIgnore) return Vector3.one;
        if (point.Get<EffectParams>() is not { useScale: true } sizes) return point.localScale * model.scale;
        return new Vector3(sizes.sizeX, sizes.sizeY, sizes.sizeZ) * (sizes.modelScaleIgnore ? 1 : model.scale);
    }

    private sealed record ChildEffect(string prefix, int level, int interval, int intervalMiddle)
    {
        public int counter;

        public bool Fits(SceneObject point) => point.name.StartsWith(prefix, StringComparison.Ordinal);

        /// <summary>Whether it is the turn of this point.</summary>
        public bool IsDue(int shownLevel)
        {
            if (shownLevel < level) return false;
            var every = shownLevel <= 1 ? intervalMiddle : interval;
            if (every < 1) return true;
            counter = (counter + 1) % every;
            return counter == 0;
        }
    }
}
