namespace Game;

/// <summary>What the units of lane battles cost and do, by unit name.</summary>
public static class QXUnitConfigDefine
{
    public const int PositionCount = 6;

    public static KestXmlDictionary_Item<QXUnitConfig> qxUnitConfigs { get; private set; } = [];

    public static bool Init() => Tables.Load<KestXmlDictionary_Item<QXUnitConfig>>(
        Tables.define, "QXUnitConfigDefine", table => qxUnitConfigs = table, nameof(QXUnitConfigDefine));

    public static QXUnitConfig? Get(string name) => qxUnitConfigs.GetValueOrDefault(name);
    public static bool Has(string name) => qxUnitConfigs.ContainsKey(name);
}
