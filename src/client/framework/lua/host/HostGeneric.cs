/*
 * Reads a class from the stack at firstArgument, closes the generic forms over it, and hands the
 * call to the resulting function, whose own arguments start one place later.
 */
using System.Reflection;

namespace KestLua;

/// <summary>Methods that work for a class of the caller's choice; scripts name it first: object:GetInChildren(Orrery.Text).</summary>
internal sealed class HostGeneric(IEnumerable<MethodInfo> forms, int firstArgument)
{
    /// <summary>
    /// HostCompiler doesn't keep what it compiles for generic methods, so without this each call
    /// would compile anew.
    /// </summary>
    private readonly Dictionary<Type, Func<nint, int>> chosen = [];

    internal static bool IsUsable(MethodInfo method) => method.IsGenericMethodDefinition && method.GetGenericArguments().Length == 1;

    internal int Call(nint L)
    {
        var type = LuaConverter<Type>.it.Read(L, firstArgument) ?? throw new LuaMismatch(L, firstArgument, "class");
        if (!chosen.TryGetValue(type, out var body)) chosen[type] = body = Choose(type);
        return body(L);
    }

    private Func<nint, int> Choose(Type type) =>
        HostOverload.Choose([.. forms.Select(form => form.MakeGenericMethod(type)).Where(HostOverload.IsUsable)], firstArgument + 1);
}
