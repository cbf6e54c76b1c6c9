using System.Xml.Serialization;

namespace Game;

/// <summary>The pictures that a player can take for his own.</summary>
[XmlRoot("UserAvatar")]
public sealed class ConfigUserAvatar
{
    [Entries("Avatar", 1), XmlElement("Avatar")] public required SAvatarInfo[] avatars;

    public static ConfigUserAvatar _ { get; private set; } = null!;

    /// <summary>Seconds after which unused pictures may go; only scripts ask for it.</summary>
    public static float recycleRemoveTime => 900;

    public static bool Init() => Tables.Load<ConfigUserAvatar>(Tables.config, "UserAvatar", table => _ = table);

    /// <summary>A picture and the group in which it is shown.</summary>
    public sealed class SAvatarInfo
    {
        [XmlAttribute] public string name = "", group = "";
    }
}
