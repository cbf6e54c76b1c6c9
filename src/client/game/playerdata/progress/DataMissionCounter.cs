namespace Game;

/// <summary>How often the player has fought one mission today.</summary>
public class DataMissionCounter(int id)
{
    private const int free = -1;

    public int id = id;

    /// <summary>The mission with 10000 for each step of difficulty, 0 for the pirates beside a route; -1 while nothing is counted.</summary>
    public readonly KestDataValue<int> missionId = new(free);

    /// <summary>When it was last fought.</summary>
    public readonly KestDataValue<DateTime> time = new(KestDateTime.NO_INIT_DATETIME);

    public readonly KestDataValue<int> counter = new();

    public DataMissionCounter(Json record) : this(record.Int("id"))
    {
        missionId.init = record.Int("m");
        time.init = record.Time("t");
        counter.init = record.Int("c");
    }

    internal bool isFree => missionId == free;
    internal bool isChange => missionId.isChange || counter.isChange || time.isChange;

    internal void Free()
    {
        missionId.value = free;
        time.value = KestDateTime.NO_INIT_DATETIME;
        counter.value = 0;
    }

    /// <summary>The record of what has changed; it then counts as sent.</summary>
    public Json Save()
    {
        var record = new Json { { "id", id } };
        Save(record, "m", missionId, number => number);
        Save(record, "c", counter, number => number);
        Save(record, "t", time, ChangeRecords.ToJson);
        return record;
    }

    private static void Save<T>(Json record, string name, KestDataValue<T> tracked, Func<T, Json> write)
    {
        if (!tracked.isChange) return;
        record.Add(name, write(tracked.value));
        record.Add($"old{name}", write(tracked.old));
        tracked.Save();
    }
}
