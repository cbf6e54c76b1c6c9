namespace Game;

/// <summary>Lists that hold each thing at the place of its id, and nothing at the places between.</summary>
internal static class SlotLists
{
    public static void Put<T>(this List<T?> slots, int id, T thing) where T : class
    {
        slots.PadTo(id + 1);
        slots[id] = thing;
    }

    /// <summary>The highest id that has become free, else the next one; 0 is no id.</summary>
    public static int FreeId<T>(this List<T?> slots) where T : class
    {
        var free = slots.LastIndexOf(null);
        return free > 0 ? free : slots.Count;
    }

    public static void PadTo<T>(this List<T?> slots, int count) where T : class
    {
        while (slots.Count < count) slots.Add(null);
    }
}
