namespace Orrery;

/// <content>Takes components, and finds them and other objects.</content>
public sealed partial class SceneObject
{
    public T Add<T>() where T : Component => (T)Add(typeof(T));

    /// <summary>Adds a component; its created and enabled hooks have run when this returns.</summary>
    public Component Add(Type type)
    {
        var component = AddSilently(type);
        component.Enter();
        return component;
    }

    internal Component AddSilently(Type type)
    {
        // Whatever belongs to the user interface brings the rectangle of its object along; there is only one.
        if (type == typeof(UIRect) && uiRect is not null) return uiRect;
        var component = Component.Make(type, this);
        componentList.Add(component);
        return component;
    }

    internal void Remove(Component component) => componentList.Remove(component);

    /// <summary>The first component of a class, of one derived from it, or with an interface; null if none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in componentList)
            if (component is T found && !component.isDestroyed) return found;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in componentList)
            if (type.IsInstanceOfType(component) && !component.isDestroyed) return component;
        return null;
    }

    public T GetOrAdd<T>() where T : Component => Get<T>() ?? Add<T>();

    public void GetAll<T>(List<T> into) where T : class
    {
        foreach (var component in componentList)
            if (component is T found && !component.isDestroyed) into.Add(found);
    }

    /// <summary>The first one on this object or below it, depth first.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class
    {
        if (!inactive && !activeInHierarchy) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in childList)
            if (child.GetInChildren<T>(inactive) is { } found) return found;
        return null;
    }

    /// <summary>All on this object and below it, depth first, its own first.</summary>
    public void GetAllInChildren<T>(List<T> into, bool inactive = false) where T : class
    {
        if (!inactive && !activeInHierarchy) return;
        GetAll(into);
        foreach (var child in childList) child.GetAllInChildren(into, inactive);
    }

    /// <summary>The components of a class on this object and below it as a new list, for code that runs seldom.</summary>
    public List<T> GetAllInChildren<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        GetAllInChildren(found, inactive);
        return found;
    }

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.parent)
            if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The object at a path like "Panel/Icon" below this one; inactive ones are found too.</summary>
    public SceneObject? Find(string path) => Walk(childList, path, inactive: true);

    /// <summary>The first object of a name anywhere below this one, depth first.</summary>
    public SceneObject? FindDeep(string name)
    {
        foreach (var child in childList)
        {
            if (child.name == name) return child;
            if (child.FindDeep(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>An active object of the loaded scenes, by its name or by a path from any object on.</summary>
    public static SceneObject? FindActive(string path)
    {
        foreach (var scene in Scenes.loaded)
            if (FindBelow(scene.rootList, path) is { } found) return found;
        return null;
    }

    public static void FindByTag(string tag, List<SceneObject> into)
    {
        foreach (var scene in Scenes.loaded)
            foreach (var root in scene.rootList) root.CollectTag(tag, into);
    }

    private void CollectTag(string wanted, List<SceneObject> into)
    {
        if (!activeInHierarchy) return;
        if (tag == wanted) into.Add(this);
        foreach (var child in childList) child.CollectTag(wanted, into);
    }

    private static SceneObject? FindBelow(List<SceneObject> level, string path)
    {
        if (Walk(level, path, inactive: false) is { } found) return found;
        foreach (var next in level)
            if (next.activeInHierarchy && FindBelow(next.childList, path) is { } deeper) return deeper;
        return null;
    }

    private static SceneObject? Walk(List<SceneObject> level, ReadOnlySpan<char> path, bool inactive)
    {
        var cut = path.IndexOf('/');
        var first = cut < 0 ? path : path[..cut];
        foreach (var child in level)
        {
            if (!first.SequenceEqual(child.name) || (!inactive && !child.activeInHierarchy)) continue;
            if (cut < 0) return child;
            if (Walk(child.childList, path[(cut + 1)..], inactive) is { } found) return found;
        }
        return null;
    }
}
