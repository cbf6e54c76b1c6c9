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
