/*
 * Sums the money for raising the fleet in use as far as LevelsAhead allows, whatever the player
 * owns. CalcUpgradeAllCost passes one running sum by reference through the methods for units and
 * parts, which add to it.
 */
namespace Game;

/// <content>What it would cost with money and power to spare.</content>
public partial class CoreFleetSuggestUpgrade
{
    public static int CalcUpgradeAllCost()
    {
        var cost = 0;
        foreach (var name in unitNames)
            if (QXWorldData.units.Get(name) is { } unit) CalcUnitLevelUpCost(unit, ref cost, -1);
        foreach (var id in customUnitIds)
            foreach (var part in CoreFleetSuggestUpgradeCustomUnit.PartsOf(QXWorldData.customUnits.Get(id, true)))
                CalcPartLevelUpCost(part, ref cost, -1);
        return cost;
    }

    /// <summary>Adds the money to a sum and returns the number of levels.</summary>
    public static int CalcUnitLevelUpCost(DataGenericUnitEx unit, ref int cost, int maxLevelAdd)
    {
        var levels = LevelsAhead.Of(unit, maxLevelAdd);
        // A unit at level 3 with 2 levels ahead adds the prices for levels 3 and 4; with 0 ahead
        // the range is empty and the sum stays as it is.
        cost += Enumerable.Range(unit.level, levels).Sum(level => CoreGenericUnitOper.PriceOf(unit, level));
        return levels;
    }

    /// <summary>
    /// A lock on the part isn't looked at, while the plans pass locked parts over.
    /// </summary>
    public static int CalcPartLevelUpCost(DataPart dataPart, ref int moneyCost, int maxLevelAdd)
    {
        var levels = LevelsAhead.Of(dataPart, maxLevelAdd);
        moneyCost += Enumerable.Range(dataPart.level, levels).Sum(dataPart.GetLevelUpMoneyCost);
        return levels;
    }

    /// <summary>Power doesn't count here either.</summary>
    public static int CalcPartLevelUpCost(
        CustomUnit unit, DataPart dataPart, ref int moneyCost, ref int powerCost, ref bool limitByPower, int maxLevelAdd) =>
        CalcPartLevelUpCost(dataPart, ref moneyCost, maxLevelAdd);
}
