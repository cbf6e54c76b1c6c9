using System.Xml.Serialization;

namespace Game;

/// <summary>Something that a player may do or get once he has it, such as better parts.</summary>
[XmlType("PlayerPermission")]
public class InfoPlayerPermission : PlayerThing<InfoPlayerPermission, InfoPlayerPermissionList>
{
    public static InfoPlayerPermissionList playerPermissionDic => byName;

    /// <summary>Each at the place of its id; a place without one holds null.</summary>
    public static List<InfoPlayerPermission?> infoPlayerPermissionList =>
        [.. Enumerable.Range(0, byId.Keys.DefaultIfEmpty(-1).Max() + 1).Select(Get)];

    /// <summary>The picture of all permissions.</summary>
    public static Sprite? icon => GoodsIcons.Load("PlayerItemIcon", "PermissionTicket");

    public int quality => PartQuality.Legendary6;
    public string nameText => KestLocalization.Get("PlayerPermission", name);
    public string desc => KestLocalization.Get("PlayerPermissionDesc", name);
}

/// <summary>All permissions by name.</summary>
[XmlRoot("PlayerPermissionList")]
public class InfoPlayerPermissionList : KestXmlDictionary_Item<InfoPlayerPermission>;
