using System.Xml.Serialization;

namespace Game;

/// <summary>Kinds of things that players have. Tables and scripts name them, servers number them.</summary>
public abstract class PlayerThing<T, TList> where T : PlayerThing<T, TList> where TList : KestXmlDictionary_Item<T>, new()
{
    [XmlAttribute] public string name = "";

    [XmlAttribute] public int id;

    /// <summary>In the order of their table.</summary>
    public static IReadOnlyCollection<T> all => byName.Values;

    protected static TList byName { get; private set; } = new();
    protected static Dictionary<int, T> byId { get; private set; } = [];

    /// <summary>Where two kinds may have one id, it means the first of them; elsewhere they make the table fail.</summary>
    protected virtual bool mayShareId => false;

    // InfoPlayerItem reads the table PlayerItem.
    public static bool Init() => Tables.Load<TList>(Tables.define, typeof(T).Name["Info".Length..], table =>
    {
        Dictionary<int, T> ids = [];
        foreach (var kind in table.Values)
            if (!ids.TryAdd(kind.id, kind) && !kind.mayShareId) throw new FormatException($"{kind.name} has the id of {ids[kind.id].name}");
        (byName, byId) = (table, ids);
    }, typeof(T).Name);

    public static T? Get(string name) => byName.GetValueOrDefault(name);
    public static T? Get(int id) => byId.GetValueOrDefault(id);
}
