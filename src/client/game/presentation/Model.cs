namespace Game;

/// <summary>The visible side of a unit, a part or a bullet: its bounds, its points, its effects and its animations.</summary>
public partial class Model : Component
{
    [Authored] public Renderer? mainRenderer;
    [Authored] public Collider? mainCollider;
    public readonly List<SceneObject> modelSubs = [];
    public readonly List<Renderer> modelRenderers = [];
    public readonly List<SceneObject> fixEffects = [];

    /// <summary>The models of the unit's weapons.</summary>
    public readonly List<Model> childModels = [];

    /// <summary>Where effects sit that name no point.</summary>
    public SceneObject effectTempNode = null!;

    public InfoEffectList infoEffectList = new();
    public InfoModel? infoModel;

    /// <summary>What others have attached; destroyed with the model.</summary>
    public readonly List<SceneObject> extraObjects = [];

    public SceneObject extraDefaultNode = null!;
    public float boundRadius;

    /// <summary>Its bounds, seen from its own position.</summary>
    public Bounds bound;

    public Vector3 boundCenter2;
    public float boundRadius2;
    public Color color;
    public float scale = 1;
    public int faction;
    public readonly Dictionary<string, Effect> effectPlays = [];

    /// <summary>The effects that are always on.</summary>
    public List<Effect?>? effectOnChildren;

    public Style style => Common.factions[faction].style;

    /// <summary>Prepares a model that was just made from its template.</summary>
    public void New(InfoModel? infoModel, InfoEffectList? effectList, Color color, int faction, float scale, string skinName) => throw new NotImplementedException();

    public void NewforSimpleUnit() => throw new NotImplementedException();

    /// <summary>Resets its effects before it is used again.</summary>
    public void Init()
    {
        for (var i = 0; i < effectOnChildren?.Count; i++)
            if (effectOnChildren[i] is { } effect) effect.Reset();
    }

    public void PositionReset()
    {
        for (var i = 0; i < effectOnChildren?.Count; i++)
            if (effectOnChildren[i] is { } effect) effect.PositionReset();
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

    public static Model CreateModel(string modelName, int faction, Color color, float scale, string skin) => throw new NotImplementedException();

    public static void CalcBound(
        SceneObject transform, Collider? collider, out Bounds bound, out float boundRadius, out Vector3 center2, out float radius2,
        bool isInitZeroAngles) => throw new NotImplementedException();

    public List<SceneObject> FindPoints(string name) => throw new NotImplementedException();
    public SceneObject FindPoint(string name) => throw new NotImplementedException();
    public SceneObject FindPoint_Effect(string name) => throw new NotImplementedException();
    public void AddExtraObject(SceneObject obj) => extraObjects.Add(obj);

    public void DeleteExtraObject()
    {
        foreach (var extra in extraObjects)
            if (extra != null) Destroy(extra);
        extraObjects.Clear();
    }

    public List<Renderer> GetModelRenderer(List<Renderer>? list) => throw new NotImplementedException();
}
