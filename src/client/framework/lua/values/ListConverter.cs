namespace KestLua;

/// <summary>Arrays and lists, passed by reference; a table of the scripts becomes a new one.</summary>
internal sealed class ListConverter<TList, T> : LuaConverter<TList> where TList : class
{
    internal override void Push(nint L, TList? value) => ObjectConverter<TList>.own.Push(L, value);

    internal override TList? Read(nint L, int index)
    {
        if (Lua.Type(L, index) != Lua.Table) return ObjectConverter<TList>.own.Read(L, index);
        var items = new T?[(int)Lua.Length(L, index)];
        for (var i = 0; i < items.Length; i++)
        {
            Lua.RawGetItem(L, index, i + 1);
            items[i] = LuaConverter<T>.it.ReadOrDefault(L, Lua.Top(L));
            Lua.Pop(L, 1);
        }
        return items as TList ?? (TList)(object)items.ToList();
    }

    internal override int Fit(nint L, int index)
    {
        if (Lua.Type(L, index) != Lua.Table) return ObjectConverter<TList>.own.Fit(L, index);
        if (LuaClasses.OfObject(L, index) is not null) return No;
        // The first value tells what the table holds; in an empty one it may be anything.
        Lua.PushNil(L);
        if (Lua.Next(L, index) == 0) return Near;
        var isSuited = Lua.Length(L, index) > 0 && LuaConverter<T>.it.Fit(L, Lua.Top(L)) != No;
        Lua.Pop(L, 2);
        return isSuited ? Near : No;
    }
}
