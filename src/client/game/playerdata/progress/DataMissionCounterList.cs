namespace Game;

/// <summary>How often the player has fought his missions today.</summary>
public class DataMissionCounterList() : DataMirror(dataTarget)
{
    public const string dataTarget = "missionCounters";

    private readonly List<DataMissionCounter?> _list = [];

    /// <summary>The second of the local day at which the counters begin again.</summary>
    public int realRefreshSec { get; private set; }

    /// <summary>0 for a mission that wasn't fought.</summary>
    public int Get(int missionId) => Find(missionId)?.counter.value ?? 0;

    /// <summary>Frees the counters of past days and tells the server, unless it has much to answer as it is.</summary>
    public void Refresh()
    {
        if (KestNetworkTime.isStateOK && GameClient.isLoginOK) FreeExpired();
        if (GameClient.ANRequestManager.inRspWaiitingAndManyTask) return;
        if (!_list.Exists(counter => counter is { isChange: true })) return;
        DataAPI.MissionCounters_Set([.. _list.OfType<DataMissionCounter>().Where(counter => counter.isChange)]);
    }

    private void FreeExpired()
    {
        foreach (var counter in _list)
            if (counter is { missionId.value: >= 0, counter.value: > 0 } && IsExpired(counter)) counter.Free();
    }

    /// <summary>Counts fights of a mission.</summary>
    public void AS_Set(int missionId, int countAdd, Json body)
    {
        var counter = Find(missionId) ?? TakeFree();
        if (IsExpired(counter)) counter.counter.value = 0;
        counter.counter.value += countAdd;
        counter.missionId.value = missionId;
        counter.time.value = KestNetworkTime.time;
        AS_Set([counter], body);
    }

    /// <summary>Records those that have changed.</summary>
    public void AS_Set(List<DataMissionCounter> counters, Json body)
    {
        foreach (var counter in counters.Where(counter => counter.isChange)) body.Record("missionCounterSets", counter.Save());
    }

    private DataMissionCounter? Find(int missionId) => _list.Find(counter => counter?.missionId.value == missionId);
    private bool IsExpired(DataMissionCounter counter) => KestNetworkTime.time > DailyReset.After(counter.time, realRefreshSec);

    // A freed counter is used as it is: the server may not have heard of the freeing, and then still has its old values.
    private DataMissionCounter TakeFree()
    {
        var id = _list.FindIndex(counter => counter is null or { isFree: true });
        if (id < 0) id = _list.Count;
        var counter = _list.ElementAtOrDefault(id) ?? new DataMissionCounter(id);
        counter.Free();
        _list.Put(id, counter);
        return counter;
    }

    protected override bool isCounted => false;

    protected override void Read(Json data)
    {
        _list.Clear();
        data.Each(record => _list.Put(record.Int("id"), new DataMissionCounter(record)));
        realRefreshSec = DailyReset.SecondOf(ConfigMisc._.MissionRefreshHour);
    }
}
