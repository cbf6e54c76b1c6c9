using static Game.KestJSONObjectReader;

namespace Server;

/// <summary>One player on this server: a document whose fields have the names and forms in which the game pulls them.</summary>
/// <param name="gid">The account to which it belongs.</param>
public sealed record Role(string id, string gid, Json data)
{
    public string nickName => ReadStr(data, nameof(nickName));
    public string avatar => ReadStr(data, nameof(avatar));
    public int level => ReadInt(data, "playerBase.level");

    /// <summary>The language of the game that has last logged in, such as "ChineseSimplified".</summary>
    public string language => ReadStr(data, nameof(language));

    /// <summary>A list of the document; one that it doesn't have is empty.</summary>
    public IReadOnlyList<Json> List(string name) => data[name]?.items ?? [];

    /// <summary>The entry of a list with this id; when there is none, the request is refused.</summary>
    public Json Entry(string list, int id) => new EntryList(data[list] ?? Json.Array()).Entry(id);

    /// <summary>An object with those of these fields that the document has.</summary>
    public Json Copy(IEnumerable<string> names)
    {
        var copy = new Json();
        foreach (var name in names)
            if (data[name] is { } value) copy.Add(name, value);
        return copy;
    }
}
