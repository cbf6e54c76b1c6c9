/*
 * Searches for IKestLuaComponentCall, so one call covers both host views and script class bridges;
 * each decides in IsType whether a name fits. The public methods differ in the range they take
 * from ComponentRange and in whether First or All reads it. Both helpers give the rented list back
 * when they are done.
 */
namespace KestLua;

/// <summary>Finds the components that can be called by class name, from a scene object or one of its components.</summary>
public static class KestLuaComponentCall
{
    public static IKestLuaComponentCall? GetComponent(EngineObject obj, string typeName) =>
        First(ComponentRange.On<IKestLuaComponentCall>(ObjectOf(obj)), typeName);

    public static IKestLuaComponentCall? GetComponentInChildren(EngineObject obj, string typeName) =>
        First(ComponentRange.Below<IKestLuaComponentCall>(ObjectOf(obj)), typeName);

    /// <summary>
    /// Begins at the object itself, then climbs, so the nearest match is found.
    /// </summary>
    public static IKestLuaComponentCall? GetComponentInParent(EngineObject obj, string typeName) =>
        First(ComponentRange.Above<IKestLuaComponentCall>(ObjectOf(obj)), typeName);

    public static IKestLuaComponentCall[] GetComponents(EngineObject obj, string typeName) =>
        All(ComponentRange.On<IKestLuaComponentCall>(ObjectOf(obj)), component => component.IsType(typeName));

    public static IKestLuaComponentCall[] GetComponentsInChildren(EngineObject obj, string typeName) =>
        All(ComponentRange.Below<IKestLuaComponentCall>(ObjectOf(obj)), component => component.IsType(typeName));

    /// <summary>Compares the component's own class, so a script's class name finds nothing.</summary>
    public static IKestLuaComponentCall[] GetComponentsInParent(EngineObject obj, string typeName) =>
        All(ComponentRange.Above<IKestLuaComponentCall>(ObjectOf(obj)), component => component.GetType().Name == typeName);

    /// <summary>
    /// Accepts a scene object or a component; another kind of engine object throws
    /// InvalidCastException.
    /// </summary>
    private static SceneObject ObjectOf(EngineObject obj) => obj is SceneObject place ? place : ((Component)obj).sceneObject;

    private static IKestLuaComponentCall? First(Scratch<IKestLuaComponentCall> range, string typeName)
    {
        using (range) return range.list.Find(component => component.IsType(typeName));
    }

    private static IKestLuaComponentCall[] All(Scratch<IKestLuaComponentCall> range, Func<IKestLuaComponentCall, bool> isWanted)
    {
        // Copied into an array before the list is given back, because Where reads the list only
        // when it is walked.
        using (range) return [.. range.list.Where(isWanted)];
    }
}
