namespace Server;

/// <summary>One player on this server: a document whose fields have the names and forms in which the game pulls them.</summary>
/// <param name="gid">The account to which it belongs.</param>
public sealed record Role(string id, string gid, Json data)
{
    public string nickName => KestJSONObjectReader.ReadStr(data, nameof(nickName));
    public string avatar => KestJSONObjectReader.ReadStr(data, nameof(avatar));
    public int level => KestJSONObjectReader.ReadInt(data, "playerBase.level");

    /// <summary>That of the game which has last logged in, such as "ChineseSimplified".</summary>
    public string language => KestJSONObjectReader.ReadStr(data, nameof(language));

    /// <summary>A list of the document; one that it doesn't have is empty.</summary>
    public IReadOnlyList<Json> List(string name) => data[name]?.items ?? [];

    /// <summary>An object with those of these fields that the document has.</summary>
    public Json Copy(IEnumerable<string> names)
    {
        var copy = new Json();
        foreach (var name in names)
            if (data[name] is { } value) copy.Add(name, value);
        return copy;
    }
}
