using System.Xml.Serialization;

namespace Game;

/// <summary>A kind of shot, beam or area.</summary>
[XmlType("Bullet")]
public class InfoBullet
{
    private static Dictionary<string, InfoBullet> _dict = [];

    [XmlIgnore] public string name = "";

    /// <summary>The bullet's model: a fixed one, or else one that goes by the art style of the side that fires.</summary>
    [XmlElement("ModelRef")] public InfoModelRef? modelRef;
    [XmlElement("ModelStyleRef")] public InfoModelStyleRef? modelStyleRef;

    [XmlElement("Controller")] public InfoController infoController = new();
    [XmlElement("EffectList")] public InfoEffectList infoEffectList = [];
    [XmlElement("Param")] public Param param = [];

    /// <summary>The names in the order of loading.</summary>
    public static List<string> types => [.. _dict.Keys];

    public static bool Init() => Tables.Load(nameof(InfoBullet), () =>
    {
        var loaded = new Dictionary<string, InfoBullet>();
        Tables.LoadFolder<InfoBullet>("Info/Bullet", (name, bullet) =>
        {
            bullet.name = name;
            loaded.Add(name, bullet);
        });
        _dict = loaded;
        return true;
    });

    public static InfoBullet? Get(string name)
    {
        if (_dict.TryGetValue(name, out var bullet)) return bullet;
        EngineLog.Error($"Get bullet info fail: {name}");
        return null;
    }
}
