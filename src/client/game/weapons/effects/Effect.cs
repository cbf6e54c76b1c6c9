namespace Game;

/// <summary>Base of everything that a battle shows beside its units.</summary>
public abstract class Effect : Component, IBattleObject
{
    private const float standardDuration = 0.5f;

    public EffectPlayMode effectPlayMode;
    public Model? model;
    public Color mainColor;
    public float effectPlayDurationTime;

    /// <summary>The effect may go back to the pool.</summary>
    public bool recyclable;

    public SceneObject? creater;

    /// <summary>How long its owner's action waits for it.</summary>
    public float actionRequireDuration;

    /// <summary>The renderers, with the places in the order of drawing that they had before the effect was first sorted.</summary>
    private (Renderer renderer, SortingLayer layer, int order)[]? renderers;

    /// <summary>The play duration that it had before it was given one.</summary>
    private float? ownDuration;

    public int sceneCounter { get; set; }
    public bool isFree { get; set; }

    /// <summary>Takes the reference as its play time, unless it has one of its own.</summary>
    public virtual void SetDuration(float referenceDuration, float requireDuration)
    {
        ownDuration ??= effectPlayDurationTime;
        if (effectPlayDurationTime <= 0) effectPlayDurationTime = referenceDuration > 0 ? referenceDuration : standardDuration;
        actionRequireDuration = requireDuration > 0 ? requireDuration : effectPlayDurationTime;
    }

    /// <summary>Undoes what its last user has set.</summary>
    internal void Forget()
    {
        effectPlayDurationTime = ownDuration ?? effectPlayDurationTime;
        actionRequireDuration = 0;
        model = null;
        foreach (var (renderer, layer, order) in renderers ?? []) (renderer.sortingLayer, renderer.sortingOrder) = (layer, order);
    }

    public virtual void Free() => EffectManager.Free(this);
    public virtual void Delete() => Destroy(sceneObject);

    /// <summary>Begins one use in a colour; the model is given when the effect is attached to one.</summary>
    public abstract void Init(Color color, Model? model);

    public virtual void Stop()
    {
        if (recyclable) Free();
    }

    public virtual void Play(string playKey) { }
    public virtual void Reset() { }
    public virtual void PositionReset() { }
    public virtual float GetPlayDuration() => effectPlayDurationTime;
    public virtual void ApplyParams(EffectParams effectParams) { }
    public virtual void MC_EffectPlay(string playKey) => Play(playKey);
    public virtual void MC_EffectStop() => Stop();
    public virtual void MC_EffectFree() => Free();

    protected override void OnDestroy() => EffectPostProcessingBehaviour.RemoveEffect(this);

    /// <summary>Adds what it shows at this moment to the renderers of a pass of their own.</summary>
    public void RenderPostprocess(List<Renderer> pass)
    {
        if (sceneObject.activeSelf) pass.AddRange(sceneObject.GetAllInChildren<Renderer>().Where(renderer => renderer.enabled));
    }

    /// <summary>Draws it in the layer of a renderer, so much before or behind it.</summary>
    public Effect SortOrder(Renderer? renderer, int orderBase)
    {
        if (renderer == null) return this;
        renderers ??= [.. sceneObject.GetAllInChildren<Renderer>(inactive: true).Select(own => (own, own.sortingLayer, own.sortingOrder))];
        foreach (var own in renderers) SetOrder(own.renderer, renderer, orderBase);
        return this;
    }

    public Effect SortOrder(Unit unit, int orderBase) => SortOrder(HullOf(unit), orderBase);

    /// <summary>Sorts one renderer against the hull of a unit.</summary>
    public static void SetOrder(Unit unit, Renderer? renderer, int orderBase)
    {
        if (renderer != null && HullOf(unit) is { } hull) SetOrder(renderer, hull, orderBase);
    }

    public static void SetOrder(Unit unit, SceneObject place, int orderBase) => SetOrder(unit, place.GetInChildren<Renderer>(), orderBase);

    private static void SetOrder(Renderer own, Renderer reference, int orderBase)
    {
        own.sortingLayer = reference.sortingLayer;
        own.sortingOrder += orderBase + reference.sortingOrder;
    }

    private static Renderer? HullOf(Unit unit) => unit.mainFrame != null ? unit.mainFrame.sceneObject.GetInChildren<Renderer>() : null;
}
