/*
 * Reads pilot prices from ConfigDriver and binds each to the name of one unit, keeping nothing but
 * that unit's source.
 */
namespace Game;

/// <summary>What the pilots of one unit cost; blueprints in these prices are that unit's.</summary>
internal readonly struct DriverCosts(QX2GenericSource source)
{
    internal AmountChangeList creation => ConfigDriver._.CreateRandomCost.BindType(source.name);
    internal AmountChange dismissal => ConfigDriver._.UninstallCost.BindType(source.name);

    internal AmountChange OfSlot(int slotId) => ConfigDriver._.SlotUnlockCost[slotId].BindType(source.name);

    /// <summary>
    /// A pilot at level 5 with a count of 10 pays the entries for levels 5 to 14, each multiplied
    /// by the unit's factor; a count of 0 leaves the starting amount.
    /// </summary>
    internal AmountChangeList OfLevels(DataDriver driver, int count)
    {
        var table = ConfigDriver._.LevelUpCost;
        var sum = table.GetAmount0().BindType(source.name);
        for (var level = driver.level; level < driver.level + count; level++)
            sum.Add(table.Get(level, driver.quality).BindType(source.name).Multiply(source.research!.levelCostFactor));
        return sum;
    }
}
