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
        // What has values but no list of them is no list; an empty table may be one.
        if (Lua.Length(L, index) == 0) return HasValues(L, index) ? No : Near;
        return FitOfItems(L, index);
    }

    private static bool HasValues(nint L, int index)
    {
        Lua.PushNil(L);
        if (Lua.Next(L, index) == 0) return false;
        Lua.Pop(L, 2);
        return true;
    }

    /// <summary>Each counts: the first of some numbers can be whole and the others not.</summary>
    private static int FitOfItems(nint L, int index)
    {
        var total = Near;
        for (var i = 1; i <= (int)Lua.Length(L, index); i++)
        {
            Lua.RawGetItem(L, index, i);
            var fit = Lua.Type(L, Lua.Top(L)) == Lua.Nil ? Near : LuaConverter<T>.it.Fit(L, Lua.Top(L));
            Lua.Pop(L, 1);
            if (fit == No) return No;
            if (fit == Cut) total = Cut;
        }
        return total;
    }
}
