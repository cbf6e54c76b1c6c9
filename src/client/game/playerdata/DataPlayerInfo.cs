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

    protected override void Read(Json data)
    {
        (fuel, partCapacity, customUnitCapacity, fuelCapacity) =
            (data.Int("fuel"), data.Int("partCapacity"), data.Int("customUnitCapacity"), data.Int("fuelCapacity"));
        inventoryCapacity = KestJSONObjectReader.ReadInt(data, "inventoryCapacity");
        fuelRefreshTime = KestDateTime.TimestampToDateTime(data.Text("fuelRefreshTS"));
        dailyRefreshTime = KestDateTime.TimestampToDateTime(data.Text("dailyRefreshTS"));
        weeklyRefreshTime = KestDateTime.TimestampToDateTime(data.Text("weeklyRefreshTS"));
    }
}
