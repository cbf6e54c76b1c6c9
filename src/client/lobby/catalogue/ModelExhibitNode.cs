namespace Game;

/// <summary>The place far from every camera where the models of catalogues wait while no screen shows them.</summary>
public sealed class ModelExhibitNode : Component
{
    private static readonly Vector3 farAway = new(20000, 20000, 0);

    static ModelExhibitNode() => Engine.OnReset(() => instance = null);

    public static ModelExhibitNode? instance { get; private set; }

    public static SceneObject? nodeInvisible => instance.Living()?.sceneObject;

    public static void Init()
    {
        if (instance != null) return;
        var node = new SceneObject("ModelExhibitInvisible") { position = farAway };
        node.KeepAcrossScenes();
        instance = node.Add<ModelExhibitNode>();
    }

    public static void Clear() => Destroy(nodeInvisible);
}
