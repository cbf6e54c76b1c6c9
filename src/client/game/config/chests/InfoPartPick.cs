using System.Xml.Serialization;

namespace Game;

/// <summary>The chests from which the player chooses his reward. Scripts load them.</summary>
[XmlRoot("PartPick")]
public sealed class InfoPartPick
{
    /// <summary>First those of single parts, "Pick", then those of sets, "Set".</summary>
    [XmlElement("WildcardKind")] public InfoPartPickWildcardKind[] wildcardKinds = [];

    public static InfoPartPick _ { get; private set; } = new();

    public static bool Init() => Tables.Load<InfoPartPick>(Tables.define, "PartPick", table => _ = table);

    public static string TransferFullName(string name) => $"PickChest.{name}";
    public static int WildcardNumberOfName(string name) => Array.IndexOf(["Pick", "Set"], name);

    public static int GetPickChestQuality(string name, string wildcardName) => KindOf(wildcardName)?.GetTypeQuality(Complete(name)) ?? 0;

    public static List<InfoReward>? GetCommonInfoRewardsByTypeName(string name, string wildcardName) =>
        KindOf(wildcardName)?.GetInfoRewardsByTypeName(Complete(name));

    private static InfoPartPickWildcardKind? KindOf(string name) => _.wildcardKinds.ElementAtOrDefault(WildcardNumberOfName(name));
    private static string Complete(string name) => name.Contains('.') ? name : TransferFullName(name);
}

/// <summary>One sort of chests to choose from; of two chests with one name the later counts.</summary>
[XmlType("WildcardKind")]
public sealed class InfoPartPickWildcardKind
{
    [XmlAttribute] public string name = "";
    [XmlElement("Type")] public InfoPartPickType[] types = [];

    public int GetTypeQuality(string name) => Find(name)?.quality ?? 0;

    public List<InfoReward>? GetInfoRewardsByTypeName(string name)
    {
        var rewards = Find(name)?.GetInfoRewardList();
        if (rewards is null) KestLog.Warning($"InfoPartPickWildcardKind.GetInfoRewardsByTypeName Fail : {name} is not exist.");
        return rewards;
    }

    private InfoPartPickType? Find(string chest) => Array.FindLast(types, type => type.name == chest);
}

/// <summary>One chest to choose from.</summary>
[XmlType("Type")]
public sealed class InfoPartPickType
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public bool isPick = true;
    [XmlAttribute] public int quality;
    [XmlElement("Item")] public InfoReward[] items = [];

    /// <summary>Null when it has none.</summary>
    public List<InfoReward>? GetInfoRewardList() => items.Length == 0 ? null : [.. items];
}
