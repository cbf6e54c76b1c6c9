namespace Game;

/// <summary>
/// The points that a player's bad luck has earned him. They are read once from a state of the server, and change only here until
/// <see cref="AS_SetState"/> writes them back.
/// </summary>
public abstract class GoodLuckState
{
    private const float percent = 100;

    private readonly string logName;

    protected GoodLuckState(string stateName, string logName)
    {
        this.stateName = stateName;
        this.logName = logName;
        curPoint = curPointFromState;
        GetState();
    }

    public string stateName { get; }
    public int curPoint { get; protected set; }
    public int curPointFromState => QXWorldData.states.GetInt(stateName);

    /// <summary>The server's time until which the rule rests.</summary>
    public DateTime nextGLTime { get; private set; }

    /// <summary>How often good luck has struck: ever, and since this was made.</summary>
    public long total { get; private set; }

    public int goodLuckCount { get; private set; }

    /// <summary>The points from which on there is a chance, and that chance in percent.</summary>
    public int pointNeed => rule?.point ?? 0;
    public float prob => rule?.prob ?? 0;

    /// <summary>Null where there is no good luck.</summary>
    protected abstract GoodLuckRule? rule { get; }

    public int GetGoodLuckCount() => goodLuckCount;

    /// <summary>Reads the stored text, "time,total".</summary>
    public void GetState()
    {
        var stored = QXWorldData.states.GetStr(stateName).Split(',');
        nextGLTime = stored is [""] ? KestNetworkTime.time : KestDateTime.StringToDateTime(stored[0]);
        total = Numbers.ReadLong(stored.ElementAtOrDefault(1));
    }

    /// <summary>Takes points away because something good came by itself.</summary>
    public void ReduceGoodLuck()
    {
        if (rule is null) return;
        curPoint = Numbers.Truncate(rule.reduceScale * curPoint);
        Note($"Reduce,point={curPoint}");
    }

    /// <summary>Records in a request what has changed.</summary>
    public void AS_SetState(Json req)
    {
        var change = new PlayerStateValueSet(stateName)
        {
            valueInt = curPoint,
            valueStr = $"{KestDateTime.DateTimeToString(nextGLTime)},{Numbers.Text(total)}",
            setInt = curPoint != curPointFromState,
        };
        change.setStr = change.valueStr != QXWorldData.states.GetStr(stateName);
        if (change.needSet) QXWorldData.states.AS_SetValue(change, req);
    }

    protected bool IsResting(GoodLuckRule rule)
    {
        var now = KestNetworkTime.time;
        // An end that is further off than any rest was noted by a clock that was ahead.
        var rests = now < nextGLTime && nextGLTime <= now.AddHours(rule.cdHourMax);
        if (rests) Note($"no reach GLTime, nextGLTime={KestDateTime.DateTimeToString(nextGLTime)}");
        return rests;
    }

    /// <summary>The usual roll: its chance grows with the points, once there are enough of them.</summary>
    protected bool RollByPoints(GoodLuckRule rule) => curPoint >= pointNeed && Roll(rule, (float)curPoint / pointNeed * prob);

    /// <summary>A success uses up the points and lets the rule rest.</summary>
    protected bool Roll(GoodLuckRule rule, float chanceInPercent)
    {
        if (!KestProbabilityFloat.FastNewAndTest(chanceInPercent, percent)) return false;
        var hours = KestRandom.Range(rule.cdHourMin, rule.cdHourMax);
        nextGLTime = KestNetworkTime.time.AddHours(hours);
        curPoint = 0;
        total++;
        goodLuckCount++;
        Note($"Well done, total={total},hourAdd={Numbers.Text(hours)},nextGLTime={KestDateTime.DateTimeToString(nextGLTime)}");
        return true;
    }

    protected void Note(string text) => KestLog.Debug($"GoodLuck {logName}: {text}");
}
