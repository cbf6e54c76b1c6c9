namespace Game;

/// <summary>One number and text that the server keeps for the client.</summary>
public class DataPlayerState
{
    public int id;
    public int valueInt;
    public string valueStr = "";

    public Json ToJsonObject() => new() { { "id", id }, { "i", valueInt }, { "s", valueStr } };

    /// <summary>Takes the new values and gives the record of that.</summary>
    internal Json Change(PlayerStateValueSet set)
    {
        var record = new Json { { "id", id } };
        if (set.setInt)
        {
            record.Add("oldi", valueInt);
            record.Add("i", set.valueInt);
            valueInt = set.valueInt;
        }
        if (set.setStr)
        {
            record.Add("olds", valueStr);
            record.Add("s", set.valueStr);
            valueStr = set.valueStr;
        }
        return record;
    }
}
