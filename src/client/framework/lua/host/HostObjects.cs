using System.Runtime.InteropServices;

namespace KestLua;

/// <summary>The host's objects that scripts hold; each is the same value there as long as a script keeps it.</summary>
internal sealed unsafe class HostObjects(LuaTable shown, LuaFunction metatable, LuaFunction classTable)
{
    private readonly List<object?> targets = [];
    private readonly Stack<int> free = [];
    private readonly Dictionary<object, int> slots = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<Type, LuaTable> metatables = [];
    private readonly Dictionary<Type, LuaTable> classTables = [];

    [StructLayout(LayoutKind.Sequential)]
    private struct Token
    {
        internal const long Sign = 0x4b5e_7a10_9d3c_21f7;

        internal long sign;
        internal long slot;
    }

    internal int count => targets.Count - free.Count;

    internal void Push(nint L, object target)
    {
        if (slots.TryGetValue(target, out var slot) && PushShown(L, slot)) return;
        // Making the token may run collectors, which call back here; only then is a place taken.
        var token = (Token*)Lua.NewUserdata(L, (nuint)sizeof(Token));
        *token = new Token { sign = Token.Sign, slot = slot = Keep(target) };
        Metatable(target.GetType()).Push(L);
        Lua.SetMetatable(L, -2);
        shown.Push(L);
        Lua.PushCopy(L, -2);
        Lua.RawSetItem(L, -2, slot);
        Lua.Pop(L, 1);
    }

    /// <summary>The host object at a place of the stack; null when something else is there.</summary>
    internal object? At(nint L, int index) => TokenAt(L, index) is var token && token is not null ? targets[(int)token->slot] : null;

    /// <summary>Takes note that the scripts have collected their token of an object.</summary>
    internal void Release(nint L)
    {
        var token = TokenAt(L, 1);
        if (token is null) return;
        var slot = (int)token->slot;
        // The object may have got a new token since.
        if (slots.TryGetValue(targets[slot]!, out var current) && current == slot) slots.Remove(targets[slot]!);
        targets[slot] = null;
        free.Push(slot);
    }

    /// <summary>What all objects of a class share in the scripts.</summary>
    internal LuaTable Metatable(Type type) => Once(metatables, metatable, type);

    /// <summary>What scripts see as the class itself.</summary>
    internal LuaTable ClassTable(Type type) => Once(classTables, classTable, type);

    private static LuaTable Once(Dictionary<Type, LuaTable> made, LuaFunction make, Type type) =>
        made.TryGetValue(type, out var known) ? known : made[type] = make.With(HostClass.Of(type).id).Result<LuaTable>()!;

    private bool PushShown(nint L, int slot)
    {
        shown.Push(L);
        Lua.RawGetItem(L, -1, slot);
        Lua.Remove(L, -2);
        if (Lua.Type(L, -1) != Lua.Nil) return true;
        Lua.Pop(L, 1);
        return false;
    }

    private int Keep(object target)
    {
        if (!free.TryPop(out var slot))
        {
            slot = targets.Count;
            targets.Add(null);
        }
        targets[slot] = target;
        slots[target] = slot;
        return slot;
    }

    private static Token* TokenAt(nint L, int index)
    {
        if (Lua.Type(L, index) != Lua.Userdata || Lua.Length(L, index) != (nuint)sizeof(Token)) return null;
        var token = (Token*)Lua.ToUserdata(L, index);
        return token->sign == Token.Sign ? token : null;
    }
}
