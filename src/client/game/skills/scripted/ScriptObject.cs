using System.Runtime.CompilerServices;
using KestLua;

namespace Game;

/// <summary>The object of a script class behind a skill or buff; its functions get it and its owner first.</summary>
/// <remarks>Where there is no object or no such function, a call does nothing and has no result.</remarks>
internal sealed class ScriptObject(object owner, LuaTable? made) : IDisposable
{
    private readonly Dictionary<string, LuaFunction?> functions = [];

    internal LuaTable? table { get; private set; } = made;

    /// <summary>Begins a call of a function that is looked up anew each time.</summary>
    internal LuaCall Begin([CallerMemberName] string name = "") => table?.Begin(name).With(owner) ?? default;

    /// <summary>Begins a call of a function that is looked up only once, for what happens often.</summary>
    internal LuaCall Cached([CallerMemberName] string name = "")
    {
        if (table is null) return default;
        if (!functions.TryGetValue(name, out var function))
        {
            function = table.GetFunction(name);
            functions[name] = function;
        }
        return function?.With(table, owner) ?? default;
    }

    public void Dispose()
    {
        foreach (var function in functions.Values) function?.Dispose();
        functions.Clear();
        table?.Dispose();
        table = null;
    }
}
