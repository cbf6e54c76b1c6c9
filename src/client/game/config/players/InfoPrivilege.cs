using System.Xml.Serialization;

namespace Game;

/// <summary>One thing that a contract or a VIP level grants.</summary>
[XmlType("Privilege")]
public class InfoPrivilege
{
    [XmlAttribute] public PrivilegeType type;

    /// <summary>An amount, or which one it is about, such as a fleet's id.</summary>
    [XmlAttribute] public int value;

    /// <summary>How the value is shown: "Quality", "Number" or "Hide".</summary>
    [XmlAttribute] public string? valueRemark;

    [XmlAttribute] public int quality = 6;
}
