/*
 * Finds a unit's battle configuration by name in one replaceable table. It starts empty, so until
 * it is set, Has gives false and Get null.
 */
namespace Game;

/// <summary>The battle configurations of all units.</summary>
public static partial class QXUnitConfigDefine
{
    public const int PositionCount = 6;

    public static IReadOnlyDictionary<string, QXUnitConfig> qxUnitConfigs { get; set; } = new Dictionary<string, QXUnitConfig>();

    public static bool Has(string unitName) => qxUnitConfigs.ContainsKey(unitName);
    public static QXUnitConfig? Get(string unitName) => qxUnitConfigs.GetValueOrDefault(unitName);
}
