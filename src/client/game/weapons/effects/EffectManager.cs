namespace Game;

/// <summary>Makes visual effects by the styles of the factions, and keeps the free ones for reuse.</summary>
public partial class EffectManager : Component
{
    private const float depth = -1;

    /// <summary>At the middle display level, one of so many hits is shown.</summary>
    private const int hitEffectCreateInterval = 2;

    private static readonly Dictionary<(Style, string, string), (string style, string key)> names = [];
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
}
