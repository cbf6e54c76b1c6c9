namespace Game;

/// <summary>One part that a player owns.</summary>
public partial class DataPart : DataStock
{
    public const string dirPartWarehouse = "PartWarehouse";
    public const string filePostFix = "p";

    /// <summary>By how many qualities a recast can raise a part.</summary>
    public const int recastRaise = 2;

    private const int simpleFields = 8;

    public int quality;
    public int ilvl;
    public int level;
    public int star;
    public int potential;
    public List<string> affixIds = [];

    /// <summary>The custom unit that it is built into; 0 for none.</summary>
    public int installOn;

    public DataPart() { }

    public DataPart(Json record) : this(record.Int("id"), record, InfoAffix.SplitIds(record.Text(PartField.affixes))) { }

    /// <summary>Reads the form of rewards, which has no id and a field for each affix, "a1" to "a8".</summary>
    public DataPart(int id, Json record) : this(id, record, NumberedAffixes(record)) { }

    /// <summary>Reads "id|name|quality|item level|level|stars|potential|affixes|state|marks"; the marks may be missing.</summary>
    public DataPart(string simpleString) : this(Number(simpleString.Split('|')[0]), simpleString[(simpleString.IndexOf('|') + 1)..]) { }

    /// <summary>Reads the short form that lacks the id.</summary>
    public DataPart(int id, string simpleString)
    {
        var fields = simpleString.Split('|');
        if (fields.Length < simpleFields) throw new FormatException($"\"{simpleString}\" is no part");
        this.id = id;
        name = fields[0];
        quality = Number(fields[1]);
        ilvl = Number(fields[2]);
        level = Number(fields[3]);
        star = Number(fields[4]);
        potential = Number(fields[5]);
        affixIds = InfoAffix.SplitIds(fields[6]);
        state = fields[7];
        userFlag = fields.ElementAtOrDefault(simpleFields) ?? "";
        CalcMemoryData();
    }

    /// <summary>Makes a part like another one, without its state and marks.</summary>
    public DataPart(int id, DataPart other) => Copy(id, other);

    protected DataPart(int id, Json record, List<string> affixIds)
    {
        this.id = id;
        name = record.Text(PartField.name);
        quality = record.Int(PartField.quality);
        ilvl = record.Int(PartField.itemLevel);
        level = record.Int(PartField.level);
        star = record.Int(PartField.stars);
        potential = record.Int(PartField.potential);
        this.affixIds = affixIds;
        state = KestJSONObjectReader.ReadStr(record, PartField.state);
        userFlag = KestJSONObjectReader.ReadStr(record, PartField.marks);
        CalcMemoryData();
    }

    public bool isInstalled => installOn > 0;

    /// <summary>The ids of the affixes without anything between them.</summary>
    public string affixStr => string.Concat(affixIds);

    /// <summary>A part like this one that is in no list.</summary>
    public DataPart Clone() => new(0, this);

    public override Json ToJsonObject() => new()
    {
        { "id", id }, { PartField.name, name }, { PartField.quality, quality }, { PartField.itemLevel, ilvl }, { PartField.level, level },
        { PartField.stars, star }, { PartField.potential, potential }, { PartField.affixes, affixStr },
        { PartField.state, state }, { PartField.marks, userFlag }, { "baseValue", baseValue }, { "type", $"{type}" },
    };

    public string ToSimpleString(bool containId) =>
        (containId ? $"{id}|" : "") + $"{name}|{quality}|{ilvl}|{level}|{star}|{potential}|{affixStr}|{state}|{userFlag}";

    /// <summary>Whether the server's record says the same, apart from the marks; if not, the message shows both.</summary>
    public bool CheckData(Json record, out string message)
    {
        var isSame = name == record.Text(PartField.name) && quality == record.Int(PartField.quality)
            && ilvl == record.Int(PartField.itemLevel) && level == record.Int(PartField.level) && star == record.Int(PartField.stars)
            && potential == record.Int(PartField.potential) && affixStr == record.Text(PartField.affixes)
            && state == record.Text(PartField.state);
        message = isSame ? "" : $"[check]: {record}\n[local]: {ToJsonObject()}";
        return isSame;
    }

    /// <summary>Gives it other affixes, and if it is raised a higher quality.</summary>
    public void AS_Recast(Json record, IEnumerable<InfoAffix> affixes, bool isUp)
    {
        record.Add("id", id);
        record.Add("n", name);
        record.Add("q", quality);
        record.Add("s", star);
        record.Add("l", level);
        record.Add("a", 1);
        record.Add("oldAffix", affixStr);
        affixIds = [.. affixes.Select(affix => affix.id)];
        record.Add("affix", affixStr);
        if (isUp) quality += recastRaise;
        CalcMemoryData();
    }

    protected void Copy(int id, DataPart other)
    {
        this.id = id;
        name = other.name;
        quality = other.quality;
        ilvl = other.ilvl;
        level = other.level;
        star = other.star;
        potential = other.potential;
        affixIds = [.. other.affixIds];
        state = "";
        installOn = 0;
        CalcMemoryData();
    }

    private static List<string> NumberedAffixes(Json record) =>
        [.. Enumerable.Range(1, InfoPartData.AFFIX_MAX_COUNT).Select(number => record[$"a{number}"]?.text).OfType<string>()];
}
