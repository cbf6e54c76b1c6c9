/*
 * Copies a struct's floats into a new script table and back, pairing field names found by
 * reflection with positions in memory. The metatable that Push sets is how Fit knows the type
 * again, while Read takes any table.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace KestLua;

/// <summary>Small values of a few floats; scripts hold them as tables of their own, at no cost to the host.</summary>
internal sealed class LightConverter<T> : LuaConverter<T> where T : struct
{
    /// <summary>
    /// GetFields promises no order; sorting by token gives that of declaration, which Part relies
    /// on to match name i with float i.
    /// </summary>
    private static readonly byte[][] fields = [.. typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public)
        .OrderBy(field => field.MetadataToken).Select(field => Encoding.UTF8.GetBytes(field.Name))];

    internal override void Push(nint L, T value)
    {
        Lua.NewTable(L, 0, fields.Length);
        for (var i = 0; i < fields.Length; i++)
        {
            LuaText.Push(L, fields[i]);
            Lua.PushNumber(L, Part(ref value, i));
            Lua.RawSet(L, -3);
        }
        LuaState.live.objects.Metatable(typeof(T)).Push(L);
        Lua.SetMetatable(L, -2);
    }

    internal override T Read(nint L, int index)
    {
        if (Lua.Type(L, index) != Lua.Table) throw new LuaMismatch(L, index, HostClass.NameOf(typeof(T)));
        var value = default(T);
        for (var i = 0; i < fields.Length; i++)
        {
            LuaText.Push(L, fields[i]);
            // The key now lies on top, so a negative index would miss the table; callers must pass
            // an absolute one. An absent field reads as 0.
            Lua.RawGet(L, index);
            Part(ref value, i) = (float)Lua.ToNumber(L, -1);
            Lua.Pop(L, 1);
        }
        return value;
    }

    internal override int Fit(nint L, int index) => LuaClasses.OfObject(L, index)?.type == typeof(T) ? Exact : No;

    /// <summary>
    /// Steps by whole floats, so index 2 lies 8 bytes in; a field of another size would shift all
    /// after it.
    /// </summary>
    private static ref float Part(ref T value, int index) => ref Unsafe.Add(ref Unsafe.As<T, float>(ref value), index);
}
