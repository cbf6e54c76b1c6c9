namespace Game;

/// <summary>The player's fuel and what he can hold beyond what everybody can.</summary>
public class DataPlayerInfo() : DataMirror(dataTarget)
{
    public const string dataTarget = "playerInfo";

    public int partCapacity, inventoryCapacity, customUnitCapacity, fuelCapacity;

    /// <summary>May be above the maximum when some was given.</summary>
    public int fuel;

    /// <summary>Since when the next point of fuel has been growing.</summary>
    public DateTime fuelRefreshTime = KestDateTime.NO_INIT_DATETIME;

    /// <summary>When what is new each day, and each week, was last made new.</summary>
    public DateTime dailyRefreshTime = KestDateTime.NO_INIT_DATETIME, weeklyRefreshTime = KestDateTime.NO_INIT_DATETIME;

    public int maxFuel => ConfigMisc._.FuelCapacityBase + fuelCapacity + ConfigPrivilege.fuelCapacityAdd;

    /// <summary>A whole day has passed since the last reset, or its time can't be right.</summary>
    public bool needDailyReset => dailyRefreshTime.IsNoInitTime() || (KestNetworkTime.time - dailyRefreshTime).TotalDays is < 0 or >= 1;

    public bool needWeekReset => weeklyRefreshTime.IsNoInitTime()
        || weeklyRefreshTime.ToStdString() != KestNetworkTimeExtern.GetServerLastMondayDate(KestNetworkTime.time, true).ToStdString();

    private bool isFuelGrowing => KestNetworkTime.isStateOK && fuel < maxFuel;
    private static float fuelSeconds => ConfigMisc._.FuelIncreaseMinutes * 60;
    private double secondsToFuel => fuelSeconds - (KestNetworkTime.time - fuelRefreshTime).TotalSeconds;

    /// <summary>Minutes and seconds until the next point of fuel, as "4:5".</summary>
    public string GetFuelAddLeftTime()
    {
        if (!isFuelGrowing) return "--:--";
        var seconds = Numbers.Truncate(secondsToFuel);
        return $"{seconds / 60}:{seconds % 60}";
    }

    /// <summary>How much of the next point of fuel has grown.</summary>
    public float GetFuelAddLeftRate() => isFuelGrowing ? 1 - (float)secondsToFuel / fuelSeconds : 0;

    protected override string fillName => "FillDataFromRsp";

    protected override void Read(Json data)
    {
        fuel = data.Int("fuel");
        partCapacity = data.Int("partCapacity");
        customUnitCapacity = data.Int("customUnitCapacity");
        fuelCapacity = data.Int("fuelCapacity");
        inventoryCapacity = KestJSONObjectReader.ReadInt(data, "inventoryCapacity");
        fuelRefreshTime = KestDateTime.TimestampToDateTime(data.Text("fuelRefreshTS"));
        dailyRefreshTime = KestDateTime.TimestampToDateTime(data.Text("dailyRefreshTS"));
        weeklyRefreshTime = KestDateTime.TimestampToDateTime(data.Text("weeklyRefreshTS"));
        KestLog.Debug($"fillData, fuelRefreshTime={fuelRefreshTime}\nts={data.Text("fuelRefreshTS")}");
    }
}
