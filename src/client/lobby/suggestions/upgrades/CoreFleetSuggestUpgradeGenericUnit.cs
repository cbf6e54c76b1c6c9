/*
 * Asks CalcLevelUp how far a unit can rise and merges the limit it reports into the caller's
 * flags. CanUpgrade tries a single level against the whole balance, while Do tries as many as the
 * base allows, after the money that the plan already holds, and enters the gain in the plan.
 */
using static Game.CoreGenericUnitOper;

namespace Game;

/// <summary>Plans the levels of one standard unit, base skill or turret; what stops it is added to the caller's reasons.</summary>
public static class CoreFleetSuggestUpgradeGenericUnit
{
    /// <summary>
    /// An unknown name gives false and leaves the flags untouched.
    /// </summary>
    public static bool CanUpgrade(string unitName, ref LevelUpLimitType totalLimitType) =>
        QXWorldData.units.Get(unitName) is { } unit && CanUpgrade(unit, ref totalLimitType);

    public static bool CanUpgrade(DataGenericUnitEx unit, ref LevelUpLimitType totalLimitType)
    {
        var rises = CalcLevelUp(unit, 1, 0, out _, out _, out var limit);
        totalLimitType |= limit;
        return rises;
    }

    public static bool Do(DtrlFleetSuggestUpgrade dtrl, string unitName, ref LevelUpLimitType totalLimitType) =>
        QXWorldData.units.Get(unitName) is { } unit && Do(dtrl, unit, ref totalLimitType);

    public static bool Do(DtrlFleetSuggestUpgrade dtrl, DataGenericUnitEx unit, ref LevelUpLimitType totalLimitType)
    {
        var rises = CalcLevelUp(unit, -1, dtrl.moneyCost, out var levelAdd, out var moneyCost, out var limit);
        totalLimitType |= limit;
        if (rises) dtrl.Add(unit.name, levelAdd, moneyCost);
        return rises;
    }
}
