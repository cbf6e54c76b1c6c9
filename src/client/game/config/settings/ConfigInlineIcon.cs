using System.Xml.Serialization;

namespace Game;

/// <summary>The markup that shows a small picture inside a text, by name.</summary>
[XmlRoot("InlineIcon")]
public sealed class ConfigInlineIcon : KestXmlDictionary_ItemValue, IKestConfigInlineIcon
{
    public static ConfigInlineIcon _ { get; private set; } = [];

    public static bool Init() => Tables.Load<ConfigInlineIcon>(Tables.config, "InlineIcon", table => _ = table);

    public static string Get(string name) => _.GetIconText(name);
    public string GetIconText(string name) => this.GetValueOrDefault(name, "");
}
