namespace Orrery;

/// <summary>A set of root objects that are loaded and end together.</summary>
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> rootList = [];

    public string name { get; } = name;
    public bool isLoaded { get; internal set; } = true;
    public IReadOnlyList<SceneObject> roots => rootList;

    internal void Adopt(SceneObject root)
    {
        rootList.Add(root);
        root.SetScene(this);
    }

    /// <summary>Takes in the roots of a loaded tree: every created hook of the scene runs before anything else of it.</summary>
    internal void Begin(IReadOnlyList<SceneObject> roots)
    {
        foreach (var root in roots) Adopt(root);
        SceneObject.Activate(roots);
    }

    internal void Release(SceneObject root) => rootList.Remove(root);

    internal int IndexOf(SceneObject root) => rootList.IndexOf(root);

    internal void DestroyRoots()
    {
        while (rootList.Count > 0) EngineObject.DestroyNow(rootList[^1]);
        // Their last hooks may have destroyed more, which must not outlast the scene.
        Destroys.RunAll();
        Destroys.DissolveRoots();
    }
}
