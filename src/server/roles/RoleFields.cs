namespace Server;

/// <summary>Finds and changes the objects and lists in a role's document.</summary>
public static class RoleFields
{
    /// <summary>No list with numbered places is longer; a wild number in a request would fill the disk otherwise.</summary>
    private const int mostPlaces = 1000;

    /// <summary>A field, which gets the given value if it is missing.</summary>
    public static Json Ensure(this Json owner, string name, Json missing)
    {
        if (!owner.Has(name)) owner.Add(name, missing);
        return owner[name]!;
    }

    /// <summary>When something was done; it is noted as done now if it never was, or by a clock that was ahead.</summary>
    public static DateTime PastTime(this Json owner, string name, DateTime now)
    {
        var time = KestJSONObjectReader.ReadDateTimeTS(owner, name, DateTime.MaxValue);
        if (time <= now) return time;
        owner.Set(name, now.ToTimestamp());
        return now;
    }

    /// <summary>The entry of a list whose key is this number or text.</summary>
    public static Json? Find(this Json list, Json value, string key = "id") =>
        list.items.FirstOrDefault(entry => entry[key] is { } own && own.whole == value.whole && own.text == value.text);

    /// <summary>The entry with this id; when there is none, the request is refused.</summary>
    public static Json Entry(this Json list, Json id) => list.Find(id) ?? throw new Refusal(RspCode.GameError_DataTargetNoFound);

    /// <summary>The entry with the same key as a blank one, which joins the list if there is none.</summary>
    public static Json FindOrAdd(this Json list, Json blank, string key = "id")
    {
        if (list.Find(blank[key]!, key) is { } entry) return entry;
        list.Add(blank);
        return blank;
    }

    /// <summary>Removes the entry with this id and returns it; null when there is none.</summary>
    public static Json? TakeOut(this Json list, Json id)
    {
        var entry = list.Find(id);
        if (entry is not null) list.RemoveItem(entry);
        return entry;
    }

    /// <summary>Takes in something new; an id that is in use refuses the request.</summary>
    public static void Admit(this Json list, Json entry)
    {
        Refusal.Unless(entry.Int("id") > 0);
        Refusal.Unless(list.Find(entry.Int("id")) is null, RspCode.GameError_DataNeedUpdate);
        list.Add(entry);
    }

    /// <summary>Puts a value at a place of an array, which grows by blanks to reach it.</summary>
    /// <returns>What was there.</returns>
    public static Json Swap(this Json array, int place, Json value, Json blank)
    {
        Refusal.Unless(place is >= 0 and < mostPlaces);
        while (array.count <= place) array.Add(blank);
        var old = array[place];
        array[place] = value;
        return old;
    }
}
