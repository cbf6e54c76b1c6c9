using System.Xml.Serialization;

namespace Game;

/// <summary>Settings of network time, sounds and the texts that pop up in battle.</summary>
[XmlRoot("System")]
public sealed class ConfigSystem
{
    public required KestXmlFieldFloat NetworkTimeUpdateCircle, RecycleRemoveTime;
    public required KestXmlFieldInt MaxAudioSourceCount;
    public required KestXmlFieldFloat BattleTextPopGridP1, BattleTextPopGridP2, BattleTextPopGridP3, BattleTextPopGridP4;

    public static ConfigSystem _ { get; private set; } = null!;

    /// <summary>Seconds after which unused pooled objects go.</summary>
    public static float recycleRemoveTime { get; private set; } = 900;

    public static bool Init() => Tables.Load<ConfigSystem>(Tables.config, "System", table =>
    {
        _ = table;
        recycleRemoveTime = table.RecycleRemoveTime;
    });
}
