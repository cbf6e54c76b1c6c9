using System.Xml.Serialization;

namespace Game;

/// <summary>A track on which the player earns renown, and with it rewards and better affixes.</summary>
[XmlType("PlayerRenown")]
public class InfoPlayerRenown : PlayerThing<InfoPlayerRenown, InfoPlayerRenownList>
{
    /// <summary>The points with which each band begins.</summary>
    private static readonly int[] bands = [1, 10, 30, 100, 350, 1500, 5000, 9999];

    [XmlAttribute] public int quality;

    /// <summary>For the scripts to fill.</summary>
    [XmlIgnore] public InfoReward[] rewards = [];

    public static InfoPlayerRenownList playerRenownDic => byName;
    public static List<InfoPlayerRenown> infoPlayerRenownList => [.. all];

    protected override bool mayShareId => true;

    public int maxCount => bands[^1];
    public Sprite? icon => GoodsIcons.Load("PlayerRenownIcon", name);
    public string nameText => KestLocalization.Get("PlayerRenown", name);
    public string desc => KestLocalization.Get("PlayerRenown", "PlayerRenownDesc");

    /// <summary>The band, from 0 to 8, in which the signed-in player's points lie.</summary>
    public int RenownLevel => bands.Count(least => QXWorldData.renowns[id] >= least);

    /// <summary>-1 for an unknown name.</summary>
    public static int GetRenownLevel(string name) => Get(name)?.RenownLevel ?? -1;
}

/// <summary>The tracks by name.</summary>
[XmlRoot("PlayerRenownList")]
public class InfoPlayerRenownList : KestXmlDictionary_Item<InfoPlayerRenown>;
