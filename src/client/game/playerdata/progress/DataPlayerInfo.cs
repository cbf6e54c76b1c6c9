namespace Game;

/// <summary>What the player can hold beyond what everybody can, and when his days and weeks last began anew.</summary>
public partial class DataPlayerInfo() : DataMirror(dataTarget)
{
    public const string dataTarget = "playerInfo";

    public int partCapacity, inventoryCapacity, customUnitCapacity, fuelCapacity;
    public DateTime dailyRefreshTime = KestDateTime.NO_INIT_DATETIME, weeklyRefreshTime = KestDateTime.NO_INIT_DATETIME;

    /// <summary>A whole day has passed since the last reset, or its time can't be right.</summary>
    public bool needDailyReset => dailyRefreshTime.IsNoInitTime() || (now - dailyRefreshTime).TotalDays is < 0 or >= 1;

    public bool needWeekReset => weeklyRefreshTime.IsNoInitTime() || weeklyRefreshTime.ToStdString() != lastMonday.ToStdString();

    private static DateTime now => KestNetworkTime.time;
    private static DateTime lastMonday => KestNetworkTimeExtern.GetServerLastMondayDate(now, true);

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
}
