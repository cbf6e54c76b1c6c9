namespace Game;

/// <summary>For panels whose children come from the shared pool and go back to it.</summary>
public static class PooledChildren
{
    /// <summary>Puts a copy of a template below the panel; null while there is no pool.</summary>
    public static T? AddPooled<T>(this SceneObject panel, SceneObject template) where T : Component
    {
        if (KestGameObjectPool.Get(template) is not { } copy) return null;
        copy.SetParent(panel, keepWorld: false);
        (copy.localPosition, copy.localScale) = (Vector3.zero, Vector3.one);
        return copy.Get<T>();
    }

    public static void FreeChildren(this SceneObject panel)
    {
        for (var i = panel.children.Count - 1; i >= 0; i--) KestGameObjectPool.Free(panel.children[i]);
    }
}
