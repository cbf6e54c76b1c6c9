using KestLua;

namespace Game;

/// <summary>
/// Base of target finders that ask an object of a script class. What it can't answer finds nobody and is never on target.
/// </summary>
public abstract class ScriptedFinder(string clazz)
{
    private readonly Dictionary<string, LuaFunction?> functions = [];

    public LuaTable? lua { get; private set; } = ScriptClass.CreateObject("TargetFinder", clazz);

    public Unit? GetTarget() => Call(nameof(GetTarget)).Result<Unit>();
    public bool RotateToTarget(float rotateSpeed) => Call(nameof(RotateToTarget)).With(rotateSpeed).Result<bool>();

    /// <summary>The script answers with the new heading as its second result.</summary>
    public bool VirtualRotateToTarget(float rotateSpeed, Vector3 position, ref float heading)
    {
        var (isOnTarget, turned) = Call(nameof(VirtualRotateToTarget)).With(rotateSpeed, position, heading).Result<(bool, float?)>();
        heading = turned ?? heading;
        return isOnTarget;
    }

    public void OnDelete()
    {
        Call(nameof(OnDelete)).Run();
        lua?.Dispose();
        lua = null;
    }

    /// <summary>Begins a call of one of the object's methods, each of which is looked up once.</summary>
    private protected LuaCall Call(string method)
    {
        if (lua is null) return default;
        if (!functions.TryGetValue(method, out var function)) functions[method] = function = lua.GetFunction(method);
        return function?.With(lua) ?? default;
    }
}
