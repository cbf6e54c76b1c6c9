using System.Xml.Serialization;

namespace Game;

/// <summary>When contracts can be extended, and what VIP levels need.</summary>
[XmlRoot("TopUp")]
public sealed class ConfigTopUp
{
    public required KestXmlFieldInt ContractExtensionAdvanceDay;
    [Entries("Level")] public required KestXmlFieldInt[] VipLevelRequire;

    public static ConfigTopUp _ { get; private set; } = null!;

    public static bool Init() => Tables.Load<ConfigTopUp>(Tables.config, "TopUp", table => _ = table);
}
