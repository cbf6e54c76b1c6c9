namespace Game;

/// <summary>How often the player has fought one mission today.</summary>
public class DataMissionCounter(Json record)
{
    public int id = record.Int("id");

    /// <summary>The mission with 10000 for each step of difficulty; -1 while nothing is counted.</summary>
    public readonly KestDataValue<int> missionId = new(record.Int("m"));

    /// <summary>When it was last fought.</summary>
    public readonly KestDataValue<DateTime> time = new(KestDateTime.TimestampToDateTime(record.Text("t")));

    public readonly KestDataValue<int> counter = new(record.Int("c"));
}
