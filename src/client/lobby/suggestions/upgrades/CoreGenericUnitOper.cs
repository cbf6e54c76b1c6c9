namespace Game;

/// <summary>Works out the levels that a standard unit, base skill or turret can gain.</summary>
public static class CoreGenericUnitOper
{
    /// <summary>Why a unit stops short of the level that it was to reach.</summary>
    [Flags]
    public enum LevelUpLimitType { None = 0, ByMoney = 2 }

    /// <param name="maxLevelAdd">0 or less for as many as the base allows.</param>
    /// <param name="moneyCostAccumulated">What other level-ups will take.</param>
    public static bool CalcLevelUp(
        DataGenericUnitEx unit, int maxLevelAdd, int moneyCostAccumulated,
        out int levelAdd, out int moneyCost, out LevelUpLimitType limitType)
    {
        levelAdd = moneyCost = 0;
        var wanted = LevelsAhead.Of(unit, maxLevelAdd);
        while (levelAdd < wanted)
        {
            var price = PriceOf(unit, unit.level + levelAdd);
            if (price > QXWorldData.account.money - moneyCostAccumulated - moneyCost) break;
            levelAdd++;
            moneyCost += price;
        }
        limitType = levelAdd < wanted ? LevelUpLimitType.ByMoney : LevelUpLimitType.None;
        return levelAdd > 0;
    }

    internal static int PriceOf(DataGenericUnitEx unit, int level) =>
        QXWorldData.player.sourceMainPlayerList!.GetGenericUnit(unit.name)!.GetLevelUpMoneyCost(level);
}
