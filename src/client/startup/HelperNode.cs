namespace Game;

/// <summary>An empty object far from every scene's content, which lives as long as the game.</summary>
public sealed class HelperNode : Component
{
    static HelperNode() => Engine.OnReset(() => instance = null);

    public static HelperNode? instance { get; private set; }

    public static void Init()
    {
        if (instance != null) return;
        var node = new SceneObject(nameof(HelperNode)) { position = new Vector3(QXConst.battleFaraway, QXConst.battleFaraway, 0) };
        node.KeepAcrossScenes();
        instance = node.Add<HelperNode>();
    }
}
