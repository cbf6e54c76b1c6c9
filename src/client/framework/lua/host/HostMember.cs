using System.Reflection;

namespace KestLua;

/// <summary>How scripts use a name on a host class: by calling a method, or through a function that reads or writes a value.</summary>
internal sealed record HostMember(HostFunction function, bool isMethod)
{
    // The name by which a class itself is called to make an object.
    private const string constructor = ".ctor";

    private static readonly (string prefix, string change)[] callbackChanges =
        [("add_", nameof(Delegate.Combine)), ("remove_", nameof(Delegate.Remove))];

    internal static HostMember ToRead(Type type, string name, bool isStatic)
    {
        if (isStatic && name == constructor) return Constructor(type);
        var found = HostSearch.Find(type, name, isStatic);
        if (found.Length == 0) return CallbackChange(type, name, isStatic) ?? throw Missing(type, name, isStatic);
        if (found is MethodInfo[] methods) return Method(name, methods, TakesItsOwner(methods[0], isStatic) ? 2 : 1);
        var read = found[0] is Type nested ? L => PushClass(L, nested) : HostCompiler.Get(found[0]);
        return new HostMember(new HostFunction(name, 2, read), isMethod: false);
    }

    internal static HostMember ToWrite(Type type, string name, bool isStatic)
    {
        var found = HostSearch.Find(type, name, isStatic);
        if (found.Length == 0) throw Missing(type, name, isStatic);
        if (!IsWritable(found[0])) throw new ScriptMistake($"'{name}' of {HostClass.NameOf(type)} can't be set");
        return new HostMember(new HostFunction(name, 2, HostCompiler.Set(found[0])), isMethod: false);
    }

    /// <summary>Whether it is called with ':'. Callbacks are added so on a class too, whether an event or a field has them.</summary>
    private static bool TakesItsOwner(MethodInfo method, bool isStatic) => isStatic
        ? callbackChanges.Any(pair => method.Name.StartsWith(pair.prefix, StringComparison.Ordinal))
        : method.DeclaringType != typeof(HostExtras);

    private static HostMember Method(string name, IReadOnlyList<MethodBase> forms, int firstArgument)
    {
        var body = forms[0].IsGenericMethodDefinition
            ? new HostGeneric(forms.Cast<MethodInfo>(), firstArgument).Call
            : HostOverload.Choose(forms, firstArgument);
        return new HostMember(new HostFunction(name, firstArgument, body), isMethod: true);
    }

    private static HostMember Constructor(Type type)
    {
        var name = HostClass.NameOf(type);
        if (type.IsEnum) return new HostMember(new HostFunction(name, 2, HostCompiler.Convert(type)), isMethod: true);
        if (type.IsSubclassOf(typeof(Delegate))) return new HostMember(new HostFunction(name, 2, MakeCallback(type)), isMethod: true);
        // Components are made by the object that they belong to.
        var isMade = !type.IsAbstract && !type.IsSubclassOf(typeof(Component));
        var constructors = type.GetConstructors().Where(made => isMade && HostOverload.IsUsable(made)).ToArray();
        return constructors.Length > 0 ? Method(name, constructors, 2) : throw new ScriptMistake($"{name} can't be made by calling it");
    }

    /// <summary>Takes a function, and may take a table that the function is to get first.</summary>
    private static Func<nint, int> MakeCallback(Type type)
    {
        var convert = HostCompiler.Convert(type);
        return L =>
        {
            using var self = LuaConverter<LuaTable>.it.Read(L, 3);
            if (self is null) return convert(L);
            using var method = LuaConverter<LuaFunction>.it.Read(L, 2);
            using var bound = LuaState.live.bind.With(method, self).Result<LuaFunction>()!;
            Lua.SetTop(L, 1);
            bound.Push(L);
            return convert(L);
        };
    }

    // A field that holds callbacks has no method to add one; scripts get the pair that events have.
    private static HostMember? CallbackChange(Type type, string name, bool isStatic)
    {
        foreach (var (prefix, change) in callbackChanges)
        {
            if (!name.StartsWith(prefix, StringComparison.Ordinal)) continue;
            if (HostSearch.Find(type, name[prefix.Length..], isStatic) is [var member] && IsWritable(member))
                return new HostMember(new HostFunction(name, 2, HostCompiler.Change(member, change)), isMethod: true);
        }
        return null;
    }

    private static bool IsWritable(MemberInfo member) => member switch
    {
        FieldInfo field => !field.IsInitOnly && !field.IsLiteral,
        PropertyInfo property => property.GetSetMethod() is not null,
        _ => false,
    };

    private static int PushClass(nint L, Type type)
    {
        LuaConverter<Type>.it.Push(L, type);
        return 1;
    }

    private static ScriptMistake Missing(Type type, string name, bool isStatic) => type.GetEvent(name) is null
        ? new($"{HostClass.NameOf(type)} has no {(isStatic ? "static member" : "member")} '{name}'")
        : new($"'{name}' of {HostClass.NameOf(type)} only takes callbacks, by add_{name}");
}
