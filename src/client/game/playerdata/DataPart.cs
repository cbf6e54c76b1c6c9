namespace Game;

/// <summary>One part that a player owns.</summary>
public partial class DataPart
{
    private const int affixLength = 4;
    private const int simpleFields = 9;

    public int id;
    public string name = "";
    public int quality;
    public int ilvl;
    public int level;
    public int star;
    public int potential;
    public List<string> affixIds = [];

    /// <summary>What the server keeps with it.</summary>
    public string state = "";

    /// <summary>The player's own marks, a character each: new, locked, half locked.</summary>
    public string userFlag = "";

    /// <summary>The custom unit that it is built into; 0 for none.</summary>
    public int installOn;

    public DataPart() { }

    public DataPart(Json record)
    {
        (id, name, quality, ilvl) = (record.Int("id"), record.Text("n"), record.Int("q"), record.Int("i"));
        (level, star, potential, affixStr) = (record.Int("l"), record.Int("s"), record.Int("p"), record.Text("a"));
        (state, userFlag) = (KestJSONObjectReader.ReadStr(record, "t", ""), KestJSONObjectReader.ReadStr(record, "f", ""));
    }

    /// <summary>Reads "id|name|quality|item level|level|stars|potential|affixes|state|marks"; the marks may be missing.</summary>
    public DataPart(string simpleString)
    {
        var fields = simpleString.Split('|');
        if (fields.Length < simpleFields) throw new FormatException($"\"{simpleString}\" is no part");
        (id, name, quality, ilvl) = (Numbers.ReadInt(fields[0]), fields[1], Numbers.ReadInt(fields[2]), Numbers.ReadInt(fields[3]));
        (level, star, potential) = (Numbers.ReadInt(fields[4]), Numbers.ReadInt(fields[5]), Numbers.ReadInt(fields[6]));
        (affixStr, state, userFlag) = (fields[7], fields[8], fields.ElementAtOrDefault(simpleFields) ?? "");
    }

    public bool isInList => id > 0;
    public bool isInstalled => installOn > 0;

    /// <summary>The ids of the affixes without anything between them.</summary>
    public string affixStr
    {
        get => string.Concat(affixIds);
        private init => affixIds.AddRange(value.Chunk(affixLength).Where(id => id.Length == affixLength).Select(id => new string(id)));
    }

    public Json ToJsonObject() => new()
    {
        { "id", id }, { "n", name }, { "q", quality }, { "i", ilvl }, { "l", level }, { "s", star }, { "p", potential }, { "a", affixStr },
        { "t", state }, { "f", userFlag }, { "baseValue", baseValue }, { "type", $"{type}" },
    };

    public string ToSimpleString(bool containId) =>
        (containId ? $"{id}|" : "") + $"{name}|{quality}|{ilvl}|{level}|{star}|{potential}|{affixStr}|{state}|{userFlag}";
}
