/*
 * Fills summaryAttr with totals over weapons and armour plates, which skills can grow with.
 * CalcSummaryAttr empties the array and then calls the helpers, which write each sum at the index
 * of its type and further figures into the places right after it. The enum's order must therefore
 * leave room for them.
 */
using static Game.UnitSummaryAttrType;

namespace Game;

/// <content>The sums over its weapons and plates.</content>
public abstract partial class AssembleUnit
{
    /// <summary>Sums up what skills can grow with.</summary>
    private void CalcSummaryAttr()
    {
        // Needed because SumAll skips the highest value and the average when there are no items.
        Array.Clear(summaryAttr);
        Sum(Dps, weapons, weapon => weapon.dps);
        Sum(Dph, weapons, weapon => weapon.dph);
        SumWeapons(PartSub.WeaponHeavy, DpsHeavy, DphHeavy);
        SumWeapons(PartSub.WeaponLight, DpsLight, DphLight);
        var plates = allParts.Select(part => part.partImp).OfType<Armor>().ToArray();
        SumAll(UnitSummaryAttrType.Armor, plates, plate => plate.armor);
        SumAll(ArmorHp, plates, plate => plate.armorHp);
        SumAll(ArmorRps, plates, plate => plate.armorRps);
        SummarizeHull();
    }

    private void SumWeapons(PartSub kind, UnitSummaryAttrType dps, UnitSummaryAttrType dph)
    {
        var some = allParts.Where(part => part.partSub == kind).Select(part => part.partImp).OfType<Weapon>().ToArray();
        SumAll(dps, some, weapon => weapon.dps);
        Sum(dph, some, weapon => weapon.dph);
        // Damage per hit gets a highest value but no average; without weapons it is 0.
        summaryAttr[(int)dph + 1] = some.Select(weapon => weapon.dph).DefaultIfEmpty().Max();
    }

    private void Sum<T>(UnitSummaryAttrType type, IEnumerable<T> items, Func<T, int> value) => summaryAttr[(int)type] = items.Sum(value);

    /// <summary>Writes the sum, and into the two places after it the highest value and the average.</summary>
    private void SumAll<T>(UnitSummaryAttrType type, T[] items, Func<T, int> value)
    {
        // Values 10, 20 and 25 give 55, then 25 and 18, as the division drops the fraction.
        Sum(type, items, value);
        if (items.Length == 0) return;
        summaryAttr[(int)type + 1] = items.Max(value);
        summaryAttr[(int)type + 2] = summaryAttr[(int)type] / items.Length;
    }
}
