namespace Game;

/// <summary>How often the player has fought his missions today.</summary>
public class DataMissionCounterList() : DataMirror(dataTarget)
{
    public const string dataTarget = "missionCounters";

    private readonly Dictionary<int, DataMissionCounter> counters = [];

    /// <summary>The second of the local day at which the counters begin again.</summary>
    public int realRefreshSec { get; private set; }

    /// <summary>0 for a mission that wasn't fought.</summary>
    public int Get(int missionId)
    {
        foreach (var counter in counters.Values)
            if (counter.missionId.value == missionId) return counter.counter;
        return 0;
    }

    protected override void Read(Json data)
    {
        counters.Clear();
        data.Each(record => counters[record.Int("id")] = new DataMissionCounter(record));
        realRefreshSec = Numbers.Truncate(KestNetworkTime.serverZoneDiffCircleRefresh + ConfigMisc._.MissionRefreshHour * 3600);
    }
}
