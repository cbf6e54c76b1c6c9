/*
 * Shows the unlock price for an entry outside the fleet, otherwise the price of its next level,
 * and nothing once levelBase has reached the maximum.
 */
namespace Game;

/// <summary>The money for the next level, or for unlocking.</summary>
public class QX2GenericInfo_LevelUpCostText : SourceText
{
    protected override string TextOf(QX2GenericSource source)
    {
        // An entry without research data shows a price of 0.
        if (!source.isInFleet) return (showLabel ? KestLocalization.GetUI("UnlockCostMoney") : "") + Money(source.research?.cost ?? 0);
        if (source.levelBase >= ConfigCommon._.GenericUnitMaxLevel) return "";
        return Labeled(KestLocalization.GetUI("LevelUpCost"), Money(source.levelUpMoneyCost));
    }

    private static string Money(int amount) =>
        AmountChange.Create(AmountClazz.Account, "Money", amount).ToString(KestAmount.Format.ThousandSeparated);
}
