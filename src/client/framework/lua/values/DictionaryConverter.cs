namespace KestLua;

/// <summary>Dictionaries, passed by reference; a table of the scripts becomes a new one.</summary>
internal sealed class DictionaryConverter<TDictionary, TKey, T> : LuaConverter<TDictionary> where TDictionary : class where TKey : notnull
{
    internal override void Push(nint L, TDictionary? value) => ObjectConverter<TDictionary>.own.Push(L, value);

    internal override TDictionary? Read(nint L, int index)
    {
        if (Lua.Type(L, index) != Lua.Table) return ObjectConverter<TDictionary>.own.Read(L, index);
        var items = new Dictionary<TKey, T?>();
        Lua.PushNil(L);
        while (Lua.Next(L, index) != 0)
        {
            // Reading a key as text may change it, which would end the walk; so a copy is read.
            Lua.PushCopy(L, -2);
            items[LuaConverter<TKey>.it.Read(L, Lua.Top(L))!] = LuaConverter<T>.it.Read(L, Lua.Top(L) - 1);
            Lua.Pop(L, 2);
        }
        return (TDictionary)(object)items;
    }

    internal override int Fit(nint L, int index)
    {
        if (Lua.Type(L, index) != Lua.Table) return ObjectConverter<TDictionary>.own.Fit(L, index);
        return LuaClasses.OfObject(L, index) is null ? Loose : No;
    }
}
