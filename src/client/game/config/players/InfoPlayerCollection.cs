using System.Xml.Serialization;

namespace Game;

/// <summary>
/// A kind of things that a player collects, such as cards. A name that ends in ".*" stands for all that begin with what is before it; of
/// those, "Card.Gun" is then the card of the gun.
/// </summary>
[XmlType("PlayerCollection")]
public class InfoPlayerCollection
{
    private const string wildcard = ".*";
    private const string ofParts = "Part";
    private const string descriptions = "PlayerCollectionDesc";

    public static Dictionary<string, InfoPlayerCollection> itemDict { get; private set; } = [];
    public static Dictionary<string, InfoPlayerCollection> itemDictWildcard { get; private set; } = [];

    [XmlAttribute] public string name = "";

    /// <summary>Below 0 for that of the part that it is about.</summary>
    [XmlAttribute] public int quality = -1;

    [XmlAttribute] public float sort;

    /// <summary>Rewards that lead beyond it are refused.</summary>
    [XmlAttribute] public int maxCount = 99999;

    /// <summary>For the scripts.</summary>
    [XmlAttribute] public int useType;

    [XmlAttribute] public string popupName = "MsgBoxPackageItemPickPopup";
    [XmlAttribute] public string category = "", relation2 = "", categoryImage = "";
    [XmlAttribute] public bool enable = true;

    /// <summary>Players no longer have it.</summary>
    [XmlAttribute] public bool delete;

    /// <summary>What things of a wildcard kind are about: "Part", or a type of texts and folder of icons.</summary>
    [XmlAttribute] public string relation = "";

    /// <summary>A picture of "GUI/PlayerCollectionIcon", or one with its folder.</summary>
    [XmlAttribute] public string icon = "";

    /// <summary>The activity that it belongs to.</summary>
    [XmlAttribute] public string refActivityName = "";

    [XmlIgnore] public bool isWildcard;

    public string mainName => name[(name.LastIndexOf('.') + 1)..];
    public string mainType => KindOf(name);

    public static bool Init() => Tables.Load<InfoPlayerCollectionList>(Tables.define, "PlayerCollection", table =>
    {
        itemDict = [];
        itemDictWildcard = [];
        foreach (var thing in table.playerCollections)
        {
            thing.isWildcard = thing.name.EndsWith(wildcard, StringComparison.Ordinal);
            if (thing.isWildcard) thing.name = thing.name[..^wildcard.Length];
            var byName = thing.isWildcard ? itemDictWildcard : itemDict;
            byName.TryAdd(thing.name, thing);
        }
    }, nameof(InfoPlayerCollection));

    /// <summary>One of the usual kind for a name that is unknown.</summary>
    public static InfoPlayerCollection Get(string name) => Find(name) ?? new InfoPlayerCollection { name = name };

    public static InfoPlayerCollection? GetByWildcardKind(string kind) =>
        itemDictWildcard.GetValueOrDefault(kind) ?? itemDictWildcard.GetValueOrDefault(KindOf(kind));

    public static bool IsWildcardKind(string kind) => itemDictWildcard.ContainsKey(KindOf(kind));
    public static bool IsValidName(string name) => Find(name) is not null;

    private static InfoPlayerCollection? Find(string name) =>
        itemDict.GetValueOrDefault(name) ?? (name.Contains('.') ? itemDictWildcard.GetValueOrDefault(KindOf(name)) : null);

    private static string KindOf(string name) => name.Split('.')[0];
    private static string ItemOf(string name) => name[(name.IndexOf('.') + 1)..];

    public static int GetQuality(string name)
    {
        var thing = Get(name);
        if (thing.quality >= 0) return thing.quality;
        return thing is { isWildcard: true, relation: ofParts } ? PartDefine.GetDefaultQuality(ItemOf(name)) : 0;
    }

    public static string GetInlineIcon(string name) => ConfigInlineIcon.Get(name);
    public static string? GetNameText(string name) => GetText("PlayerCollection", name);
    public static string GetDescText(string name) => FindDescText(name) ?? name;
    internal static string? FindDescText(string name) => GetText(descriptions, name);

    private static string? GetText(string type, string name)
    {
        if (KestLocalization.GetNullIfNull(KestLocalization.Core, type, name) is { } own) return own;
        var thing = Get(name);
        if (!thing.isWildcard || thing.relation == "")
            return type == descriptions ? null : KestLocalization.GetNullIfNull(KestLocalization.Core, type, thing.name);
        var item = ItemOf(name);
        return KestLocalization.FormatCore(type, thing.name,
            KestLocalization.GetCore(thing.relation == ofParts ? $"{PartDefine.GetType(item)}" : thing.relation, item));
    }

    /// <summary>A question mark when it has none.</summary>
    public static Sprite? GetIcon(string name)
    {
        var thing = Get(name);
        var found = thing.icon == "" ? null : Load("GUI/PlayerCollectionIcon", thing.icon);
        if (found == null && thing.icon.LastIndexOf('/') is > 0 and var folder)
            found = Load(thing.icon[..folder], thing.icon[(folder + 1)..]);
        var item = ItemOf(name);
        if (found == null && thing.isWildcard && thing.relation != "")
            found = Load($"GUI/{thing.relation}Icon", thing.relation == ofParts ? PartDefine.GetIcon(item) : item);
        return found != null ? found : Load("GUI/CommonIcon", "Unknown");
    }

    private static Sprite? Load(string folder, string name) => Tables.resources.LoadAsset_Sprite(folder, name);
}

/// <summary>The kinds in the order of their file.</summary>
[XmlRoot("PlayerCollectionList")]
public class InfoPlayerCollectionList
{
    [XmlElement("PlayerCollection")] public InfoPlayerCollection[] playerCollections = [];
}
