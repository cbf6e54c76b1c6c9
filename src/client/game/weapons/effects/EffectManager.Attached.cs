namespace Game;

/// <content>Effects that belong to a point of a model and are never used again.</content>
public partial class EffectManager
{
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
}
