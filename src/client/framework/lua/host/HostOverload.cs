using System.Reflection;
using System.Runtime.CompilerServices;

namespace KestLua;

/// <summary>One of the methods that share a name, and how well given arguments suit it.</summary>
internal sealed class HostOverload(MethodBase method, int firstArgument)
{
    private const int doesNotFit = int.MinValue;

    // Read once, since asking the runtime about a parameter costs time and memory in each call.
    private readonly (LuaConverter converter, bool isOptional, bool isRest)[] parameters =
        [.. method.GetParameters().Where(p => !p.IsOut).Select(p => (LuaConverter.Of(TypeOf(p)), p.HasDefaultValue, IsRest(p)))];

    /// <summary>How many placeholders a call may have for what comes back; they choose among forms that differ only in that.</summary>
    private readonly int placeholders = method.GetParameters().Count(p => p.IsOut);

    private readonly string name = method.IsConstructor ? HostClass.NameOf(method.DeclaringType!) : method.Name;
    private Func<nint, int>? body;

    /// <summary>Methods whose types can't be carried to scripts stay out of their sight.</summary>
    internal static bool IsUsable(MethodBase method) =>
        !method.ContainsGenericParameters
        && method.GetParameters().All(p => IsRest(p) || IsUsable(TypeOf(p)))
        && (method is not MethodInfo { ReturnType: var result } || (IsUsable(result) && !result.IsByRef));

    /// <summary>The type in which the argument is read; any number of values at the end is read as an array.</summary>
    internal static Type TypeOf(ParameterInfo parameter)
    {
        var type = parameter.ParameterType;
        if (type.IsByRef) return type.GetElementType()!;
        return IsRest(parameter) && type.IsGenericType ? type.GetGenericArguments()[0].MakeArrayType() : type;
    }

    /// <summary>Values that the method hands back through a parameter.</summary>
    internal static bool IsResult(ParameterInfo parameter) => parameter.ParameterType.IsByRef && !parameter.IsIn;

    internal static bool IsRest(ParameterInfo parameter) =>
        parameter.IsDefined(typeof(ParamArrayAttribute)) || parameter.IsDefined(typeof(ParamCollectionAttribute));

    /// <summary>One function for all of them: the arguments of each call choose.</summary>
    internal static Func<nint, int> Choose(IReadOnlyList<MethodBase> methods, int firstArgument)
    {
        if (methods.Count == 1) return HostCompiler.Call(methods[0], firstArgument);
        var overloads = methods.Select(m => new HostOverload(m, firstArgument)).ToArray();
        return L => Best(overloads, L, firstArgument).Call(L);
    }

    private static HostOverload Best(HostOverload[] overloads, nint L, int firstArgument)
    {
        HostOverload? best = null;
        var bestFit = doesNotFit;
        foreach (var overload in overloads)
        {
            var fit = overload.Fit(L);
            if (fit > bestFit) (best, bestFit) = (overload, fit);
        }
        return best ?? throw new ScriptMistake($"no form of '{overloads[0].name}' takes {Arguments(L, firstArgument)}");
    }

    private int Call(nint L) => (body ??= HostCompiler.Call(method, firstArgument))(L);

    private int Fit(nint L)
    {
        var last = Lua.Top(L);
        while (last >= firstArgument && Lua.Type(L, last) == Lua.Nil) last--;
        var total = 0;
        for (var i = 0; i < parameters.Length; i++)
        {
            var index = firstArgument + i;
            var (converter, isOptional, isRest) = parameters[i];
            if (isRest) return total;
            if (isOptional && Lua.Type(L, index) <= Lua.Nil) continue;
            var fit = index > Lua.Top(L) ? 0 : converter.Fit(L, index);
            if (fit == 0) return doesNotFit;
            total += fit;
        }
        return last >= firstArgument + parameters.Length + placeholders ? doesNotFit : total;
    }

    private static bool IsUsable(Type type) => !type.IsPointer && !type.IsByRefLike;

    private static string Arguments(nint L, int first) =>
        $"({string.Join(", ", Enumerable.Range(first, Math.Max(0, Lua.Top(L) - first + 1)).Select(i => LuaMismatch.NameOf(L, i)))})";
}
