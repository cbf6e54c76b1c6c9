namespace Game;

/// <summary>Reads the records of servers, which have a long and a short name for each field; the long one counts first.</summary>
internal readonly struct TwoNameReader(Json data)
{
    public Json? Find(string name, string shortName) => data[name] ?? data[shortName];

    public int Int(string name, string shortName, int absent) => KestJSONObjectReader.ReadInt(data, NameOf(name, shortName), absent);
    public string Text(string name, string shortName, string absent) => KestJSONObjectReader.ReadStr(data, NameOf(name, shortName), absent);

    public T Enum<T>(string name, string shortName, T absent) where T : struct, Enum =>
        KestJSONObjectReader.ReadEnum(data, NameOf(name, shortName), absent);

    private string NameOf(string name, string shortName) => data.Has(name) ? name : shortName;
}
