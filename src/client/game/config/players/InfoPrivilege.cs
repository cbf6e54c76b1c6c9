using System.Xml.Serialization;

namespace Game;

/// <summary>One thing that a contract or a VIP level grants.</summary>
[XmlType("Privilege")]
public class InfoPrivilege
{
    private const string descriptions = "PrivilegeTypeDesc";

    [XmlAttribute] public PrivilegeType type;

    /// <summary>An amount, or which one it is about, such as a fleet's id.</summary>
    [XmlAttribute] public int value;

    /// <summary>How the value is shown: "Quality", "Number" or "Hide".</summary>
    [XmlAttribute] public string? valueRemark;

    [XmlAttribute] public int quality = 6;

    public string nameText => KestLocalization.FormatType("PrivilegeTypeName", $"{type}", valueText);

    /// <summary>A value may have a text of its own.</summary>
    public string descText
    {
        get
        {
            var key = $"{type}_{Numbers.Text(value)}";
            var hasOwn = KestLocalization.GetNullIfNull(KestLocalization.Common, descriptions, key) is not null;
            return KestLocalization.FormatType(descriptions, hasOwn ? key : $"{type}", valueText);
        }
    }

    public Sprite? image => GoodsIcons.Common($"PrivilegeType/{type}") ?? GoodsIcons.unknown;
    public string amountStr => value >= 1 && valueRemark is null or "" or "Number" ? Numbers.Text(value) : "";

    private string valueText => valueRemark == "Quality" ? QXUtils.QualityTextColor(value) : Numbers.Text(value);
}
