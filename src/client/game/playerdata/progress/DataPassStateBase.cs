using static Game.KestJSONObjectReader;

namespace Game;

/// <summary>The player's season pass: its points and the level that they reach. Scripts fill it and give it its thresholds.</summary>
public class DataPassStateBase() : DataMirror(dataTarget)
{
    public const string dataTarget = "passState";

    public int passLevel, passPoint, endlessLevel, endlessPoint;

    /// <summary>The points at which each level begins.</summary>
    public int[] pointLevel = [], pointEndlessLevel = [];

    /// <summary>The record as it came.</summary>
    public Json? data;

    /// <summary>How many levels the points reach beyond the present one.</summary>
    public int CheckLevelUp()
    {
        var last = pointLevel.Length - 1;
        for (var level = passLevel; level < last; level++)
            if (pointLevel[level] <= passPoint && passPoint < pointLevel[level + 1]) return level - passLevel;
        return last >= 0 && passPoint >= pointLevel[last] ? last - passLevel : 0;
    }

    /// <summary>Several adds of one request make one record.</summary>
    public bool AS_PointAdd(int amount, Json body)
    {
        if (amount < 1) return false;
        var record = body["passPointAdd"] ?? new Json { { "oldLevel", passLevel }, { "oldPoint", passPoint } };
        passPoint += amount;
        var levelAdd = CheckLevelUp();
        passLevel += levelAdd;
        record.Raise("pointAdd", amount);
        record.Raise("levelAdd", levelAdd);
        body.Set("passPointAdd", record);
        return true;
    }

    /// <summary>Takes in points that were bought, of which the server knows already.</summary>
    public bool AS_PointBuyAdd(int amount)
    {
        if (amount < 1 || passLevel >= pointLevel.Length - 2) return false;
        passPoint += amount;
        endlessLevel += CheckLevelUp();
        return true;
    }

    public void Reset() => passLevel = passPoint = 0;

    protected override bool isCounted => false;

    protected override void Read(Json data)
    {
        this.data = data;
        passPoint = ReadInt(data, nameof(passPoint));
        passLevel = ReadInt(data, nameof(passLevel));
        endlessPoint = ReadInt(data, nameof(endlessPoint));
        endlessLevel = ReadInt(data, nameof(endlessLevel));
    }
}
