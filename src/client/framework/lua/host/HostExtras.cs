using System.Collections;

namespace KestLua;

/// <summary>Methods that scripts find on host objects beside the objects' own.</summary>
internal static class HostExtras
{
    /// <summary>The items as a table that starts at 1, or that has a dictionary's keys.</summary>
    public static LuaTable ToTable(IEnumerable items)
    {
        var table = LuaState.live.NewTable();
        if (items is IDictionary pairs)
            foreach (DictionaryEntry pair in pairs) table.Set(pair.Key, pair.Value);
        else
        {
            var index = 0;
            foreach (var item in items) table.Set(++index, item);
        }
        return table;
    }

    public static int ToInt(Enum member) => (int)Convert.ToInt64(member);
}
