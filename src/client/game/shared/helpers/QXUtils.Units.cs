/*
 * Works out unit counts from build points and sorts units into bosses and elites, by their table
 * entry and by words in their names.
 */
namespace Game;

/// <content>What units cost, and which of them stand out.</content>
public static partial class QXUtils
{
    /// <summary>How many units of a kind so many build points buy.</summary>
    public static int GetArrayCount(string unitName, float buildPoint) =>
        Numbers.Truncate(MathF.Floor(GetArrayStdCount(unitName, buildPoint)));

    public static float GetArrayStdCount(string unitName, float buildPoint)
    {
        // An unknown unit is logged and counts as one, so the caller still gets a usable number.
        if (QXUnitConfigDefine.Get(unitName) is not { } config)
        {
            EngineLog.Error("Get qxUnitConfig fail,name=" + unitName);
            return 1;
        }
        // The first cost above 0 is taken: skill points, then build points, else strength. With a
        // cost of 12, 30 points give 2.5, which GetArrayCount cuts to 2.
        var cost = config switch
        {
            { buildSkillPoint: > 0 } => config.buildSkillPoint,
            { buildPoint: > 0 } => config.buildPoint,
            _ => config.strength,
        };
        return cost < 0.00001f ? 1 : buildPoint / cost;
    }

    /// <summary>
    /// "Human_Boss" in a name means elite, not boss, unless the table marks the unit as a boss.
    /// </summary>
    public static bool IsBoss(string name) =>
        QXUnitConfigDefine.Get(name) is { isBoss: true } || (name.Contains("Boss") && !name.Contains("Human_Boss"));

    public static bool IsBoss(Unit unit) => unit.isAssemblyUnit || IsBoss(unit.unitName);
    public static bool IsElite(string name) => name.Contains("Elite") || name.Contains("Human_Boss");
    public static bool IsElite(Unit unit) => unit.unitClass == UnitClass.Simple && IsElite(unit.unitName);
    /// <summary>
    /// One shared flag is enough; the types needn't be equal.
    /// </summary>
    public static bool DamageTypeContain(DamageType type, DamageType target) => (type & target) != 0;
}
