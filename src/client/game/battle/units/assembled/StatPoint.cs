/*
 * Holds the points a unit has of each kind and turns them into gains. InfoStatGain lists what one
 * point of a kind gives, and Sum multiplies those items by the points held; the gain methods
 * differ in which items they count and in how they combine percentages with fixed amounts.
 */
namespace Game;

/// <summary>The stat points of a unit and what they add to its values.</summary>
public sealed class StatPoint
{
    public const int statCount = 5;

    /// <summary>The place of each kind of points.</summary>
    public const int Stat1 = 0, Stat2 = 1, Stat3 = 2, Stat4 = 3, Stat5 = 4;

    public readonly int[] statPoints = new int[statCount];

    /// <summary>
    /// The fraction is dropped once, after the fixed and percentage parts have been added.
    /// </summary>
    public int GetGainInt(float baseValue, StatGainType type) => Numbers.Truncate(GetGainFloat(baseValue, type));

    /// <summary>Fixed amounts count only beside a percentage.</summary>
    public float GetGainFloat(float baseValue, StatGainType type)
    {
        var percent = GetGainPercent(type);
        // With 5 points that each give 2 percent and a fixed 3, a base of 200 yields 15 + 20 = 35.
        // Without a positive percentage the result is 0, whatever the fixed amounts are.
        return percent > 0 ? Sum(kind => kind == type, item => item.fix) + percent * baseValue * 0.01f : 0;
    }

    public int GetAttackGain(float baseValue, DamageType damageType)
    {
        // Percentages of all matching kinds are added before use: 10 for Attack and 10 for
        // AttackKinetic make 20 percent on kinetic damage, so a base of 57 gains 11. Fixed amounts
        // play no part.
        var percent = Sum(kind => Strengthens(kind, damageType), item => item.percent);
        return percent > 0 ? Numbers.Truncate(percent * baseValue * 0.01f) : 0;
    }

    public float GetGainPercent(StatGainType type) => Sum(kind => kind == type, item => item.percent);

    /// <summary>What a point of this kind gives, a line for each value.</summary>
    public string GetGainTextPerPoint(int stat) => GainText(stat, 1);

    public string GetGainTextTotal(int stat) => GainText(stat, statPoints[stat]);

    private static bool Strengthens(StatGainType kind, DamageType damageType) => kind switch
    {
        StatGainType.Attack => true,
        StatGainType.AttackKinetic => damageType.HasFlag(DamageType.Kinetic),
        StatGainType.AttackEnergy => damageType.HasFlag(DamageType.Energy),
        StatGainType.AttackExplosive => damageType.HasFlag(DamageType.Explosive),
        StatGainType.AttackParticle => damageType.HasFlag(DamageType.Particle),
        StatGainType.AttackQuantum => damageType.HasFlag(DamageType.Quantum),
        _ => false,
    };

    private float Sum(Func<StatGainType, bool> counts, Func<InfoStatGain.Item, float> value)
    {
        var sum = 0f;
        // A kind without an InfoStatGain entry adds nothing.
        for (var stat = 0; stat < statCount; stat++)
            foreach (var item in InfoStatGain.Get(stat)?.items ?? [])
                if (counts(item.type)) sum += value(item) * statPoints[stat];
        return sum;
    }

    private static string GainText(int stat, int points)
    {
        var items = InfoStatGain.Get(stat)?.items ?? [];
        return string.Join('\n', items.Select(item => GainLine(item, points)));
    }

    private static string GainLine(InfoStatGain.Item item, int points)
    {
        var line = KestLocalization.Get("StatGain", $"{item.type}");
        if (item.percent > 0) line += $" +{AttributeValueFmt.Percent(item.percent * points)}";
        if (item.fix > 0) line += $" +{AttributeValueFmt.Float(item.fix * points)}";
        return line;
    }
}
