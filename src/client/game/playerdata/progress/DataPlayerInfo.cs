namespace Game;

/// <summary>What the player can hold beyond what everybody can, and when his days and weeks last began anew.</summary>
public class DataPlayerInfo() : DataMirror(dataTarget)
{
    public const string dataTarget = "playerInfo";

    public int partCapacity, inventoryCapacity, customUnitCapacity, fuelCapacity;
    public DateTime dailyRefreshTime = KestDateTime.NO_INIT_DATETIME, weeklyRefreshTime = KestDateTime.NO_INIT_DATETIME;

    /// <summary>May be above the maximum when some was given.</summary>
    public int fuel;

    /// <summary>Since when the next point of fuel has been growing.</summary>
    public DateTime fuelRefreshTime = KestDateTime.NO_INIT_DATETIME;

    /// <summary>A whole day has passed since the last reset, or its time can't be right.</summary>
    public bool needDailyReset => dailyRefreshTime.IsNoInitTime() || (now - dailyRefreshTime).TotalDays is < 0 or >= 1;

    public bool needWeekReset => weeklyRefreshTime.IsNoInitTime() || weeklyRefreshTime.ToStdString() != lastMonday.ToStdString();

    private static DateTime now => KestNetworkTime.time;
    private static DateTime lastMonday => KestNetworkTimeExtern.GetServerLastMondayDate(now, true);

    public int maxFuel => ConfigMisc._.FuelCapacityBase + fuelCapacity + ConfigPrivilege.fuelCapacityAdd;

    private bool isFuelGrowing => KestNetworkTime.isStateOK && fuel < maxFuel;
    private static float fuelSeconds => ConfigMisc._.FuelIncreaseMinutes * 60;
    private double secondsToFuel => fuelSeconds - (now - fuelRefreshTime).TotalSeconds;

    public void AS_DailyRefresh(Json body) =>
        body.Add("playerDailyRefresh", Move(ref dailyRefreshTime, KestNetworkTimeExtern.GetServerDate(now, true)));

    public void AS_WeeklyRefresh(Json body) => body.Add("playerWeeklyRefresh", Move(ref weeklyRefreshTime, lastMonday));

    private static Json Move(ref DateTime time, DateTime to)
    {
        var record = new Json { { "oldTS", time.ToJson() }, { "ts", to.ToJson() } };
        time = to;
        return record;
    }

    protected override string fillName => "FillDataFromRsp";

    protected override void Read(Json data)
    {
        fuel = data.Int("fuel");
        partCapacity = data.Int("partCapacity");
        customUnitCapacity = data.Int("customUnitCapacity");
        fuelCapacity = data.Int("fuelCapacity");
        inventoryCapacity = KestJSONObjectReader.ReadInt(data, "inventoryCapacity");
        fuelRefreshTime = data.Time("fuelRefreshTS");
        dailyRefreshTime = data.Time("dailyRefreshTS");
        weeklyRefreshTime = data.Time("weeklyRefreshTS");
        KestLog.Debug($"fillData, fuelRefreshTime={fuelRefreshTime}\nts={data.Text("fuelRefreshTS")}");
    }

    /// <summary>Minutes and seconds until the next point of fuel, as "4:5".</summary>
    public string GetFuelAddLeftTime()
    {
        if (!isFuelGrowing) return "--:--";
        var seconds = Numbers.Truncate(secondsToFuel);
        return $"{seconds / 60}:{seconds % 60}";
    }

    /// <summary>How much of the next point of fuel has grown.</summary>
    public float GetFuelAddLeftRate() => isFuelGrowing ? 1 - (float)secondsToFuel / fuelSeconds : 0;

    /// <summary>Adds the points that have grown; the rest of an interval is kept, unless the tank is full.</summary>
    public void RefreshFuel()
    {
        if (!KestNetworkTime.isStateOK || !init) return;
        if (fuelRefreshTime.IsNoInitTime() || fuel < 0)
        {
            KestLog.Error("DataPlayerInfo: Refresh: KestNetworkTime IsNoInitTime");
            Check();
            return;
        }
        var interval = TimeSpan.FromSeconds(fuelSeconds);
        var passed = now - fuelRefreshTime;
        if (passed < TimeSpan.Zero) RestartClock(passed / interval);
        else if (passed >= interval) Regain(passed.Ticks / interval.Ticks, interval);
    }

    private void RestartClock(double intervals)
    {
        KestLog.Error($"DataPlayerInfo: Refresh: time is bad,x={Math.Floor(intervals)}\nfuelRefreshTime={fuelRefreshTime}\nn={now}");
        DataAPI.PlayerInfo_FuelRefresh(0, now);
    }

    private void Regain(long points, TimeSpan interval)
    {
        KestLog.Debug2($"DataPlayerInfo: recover fuel: {points},cur={fuel}/{maxFuel}\nfuelRefreshTime={fuelRefreshTime}\nn={now}");
        if (fuel + points < maxFuel) DataAPI.PlayerInfo_FuelRefresh((int)points, fuelRefreshTime.AddTicks(points * interval.Ticks));
        else DataAPI.PlayerInfo_FuelRefresh(maxFuel - fuel, now);
    }

    /// <summary>Repairs what would keep fuel from growing: a clock that never ran, or less than none.</summary>
    public void Check()
    {
        if (fuelRefreshTime.IsNoInitTime()) DataAPI.PlayerInfo_FuelRefresh(fuel < 0 ? maxFuel : 0, now);
        else if (fuel < 0) DataAPI.PlayerInfo_FuelRefresh(-fuel, now);
    }

    /// <summary>The next point begins to grow when a full tank is opened.</summary>
    /// <param name="costType">What it is spent on, if the server is to know.</param>
    public bool AS_FuelCost(int fuelCost, Json body, string costType = "")
    {
        if (fuelCost < 1 || fuel < fuelCost)
        {
            EngineLog.Error($"DataPlayerInfo.AS_FuelCost: {(fuelCost < 1 ? "fuelCost <= 0" : "fuel < fuelCost")}");
            return false;
        }
        if (costType != "") body.Set("costType", costType);
        var record = BeginRecord(body, "fuelCost");
        record.Add("fuelCost", fuelCost);
        if (fuel == maxFuel) SetClock(now, record);
        fuel -= fuelCost;
        KestLuaClient.Announce("QuestSystem.OnFuelUse", fuelCost);
        return true;
    }

    /// <summary>The next point begins to grow anew.</summary>
    public bool AS_FuelAdd(int fuelAdd, Json body)
    {
        if (fuelAdd > 0) AddFuel(fuelAdd, now, BeginRecord(body, "fuelAdd"));
        return true;
    }

    /// <summary>Adds what has grown until a time; false for one that is still to come.</summary>
    public bool AS_FuelRefresh(int fuelAdd, DateTime refreshTime, Json body)
    {
        if (refreshTime > now)
            return Refused.Because($"DataPlayerInfo.AS_FuelRefresh: time is badfuelRefreshTime={refreshTime}\nnetworkTime={now}");
        AddFuel(fuelAdd, refreshTime, BeginRecord(body, "fuelRefresh"));
        return true;
    }

    private Json BeginRecord(Json body, string name)
    {
        var record = new Json { { "oldFuel", fuel }, { "oldFuelRefreshTS", fuelRefreshTime.ToJson() } };
        body.Add(name, record);
        return record;
    }

    private void AddFuel(int fuelAdd, DateTime growsSince, Json record)
    {
        fuel += fuelAdd;
        record.Add("fuelAdd", fuelAdd);
        SetClock(growsSince, record);
        KestLog.Debug($"DataPlayerInfo: fuel {fuel}, fuelRefreshTime={fuelRefreshTime}");
    }

    private void SetClock(DateTime growsSince, Json record)
    {
        fuelRefreshTime = growsSince;
        record.Add("fuelRefreshTS", growsSince.ToJson());
    }
}
