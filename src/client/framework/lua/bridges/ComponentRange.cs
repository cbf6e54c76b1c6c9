namespace KestLua;

/// <summary>Collects components around an object: on it, on it and its active descendants, or on it and its ancestors.</summary>
internal static class ComponentRange
{
    internal static Scratch<T> On<T>(SceneObject target) where T : class
    {
        var found = Scratch<T>.Rent();
        target.GetAll(found.list);
        return found;
    }

    internal static Scratch<T> Below<T>(SceneObject target) where T : class
    {
        var found = Scratch<T>.Rent();
        target.GetAllInChildren(found.list);
        return found;
    }

    internal static Scratch<T> Above<T>(SceneObject target) where T : class
    {
        var found = Scratch<T>.Rent();
        for (var at = target; at != null; at = at.parent) at.GetAll(found.list);
        return found;
    }
}
