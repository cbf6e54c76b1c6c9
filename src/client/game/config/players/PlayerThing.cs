using System.Xml.Serialization;

namespace Game;

/// <summary>Kinds of things that players have. Tables and scripts name them, servers number them.</summary>
public abstract class PlayerThing<T, TList> where T : PlayerThing<T, TList> where TList : KestXmlDictionary_Item<T>, new()
{
    private static TList byName = new();
    private static Dictionary<int, T> byId = [];

    [XmlAttribute] public string name = "";

    /// <summary>No other kind has it.</summary>
    [XmlAttribute] public int id;

    /// <summary>In the order of their table.</summary>
    public static IReadOnlyCollection<T> all => byName.Values;

    // InfoPlayerItem reads the table PlayerItem.
    public static bool Init() => Tables.Load<TList>(Tables.define, typeof(T).Name["Info".Length..], table =>
    {
        byId = table.Values.ToDictionary(kind => kind.id);
        byName = table;
    }, typeof(T).Name);

    public static T? Get(string name) => byName.GetValueOrDefault(name);
    public static T? Get(int id) => byId.GetValueOrDefault(id);
}
