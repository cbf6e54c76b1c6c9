/*
 * Keeps its percentages in the one anti object, which is made with the instance and never
 * replaced. Clear passes straight through to it, so whoever holds a reference to anti sees the
 * change too. The length is taken from AntiList, not from the data held here.
 */
namespace Game;

/// <summary>Works out the bonuses against target classes from the damage type and the characteristics of a part.</summary>
public sealed class AntiListInfo
{
    public readonly PartAttributePercentArrayAnti anti = new(0);

    public int length => AntiList.length;

    public void Clear() => anti.Clear();
    public void LoadBase(DamageType damageType) => throw new NotImplementedException();
    public static void ApplyDefaultBase(AntiList list, DamageType damageType) => throw new NotImplementedException();
    public void LoadChar(Part part) => throw new NotImplementedException();
    public void LoadCharSkill(Part part) => throw new NotImplementedException();
    public void LoadCharSimpleUnit(Part part, DamageType damageType) => throw new NotImplementedException();
    public void Apply(AntiList list) => throw new NotImplementedException();
    public void ToInfoText(PartInfoCollector pi) => throw new NotImplementedException();
}
