/*
 * Supplies the whole-number versions of the steps that PartAttributeNumber leaves open, and adds
 * gains per second and healing amounts. The usual order is LoadBase, then LoadChar or LoadCharDps,
 * then AddChar or AddCharDps, and SumChar last, as the load methods overwrite and the add methods
 * accumulate. Values read from a skill skip that path and write char_ directly.
 */
using System.Xml;

namespace Game;

/// <summary>A whole number of a part.</summary>
public class PartAttributeInt(string name, string descKey, int limit) : PartAttributeNumber<int>(name, descKey, limit)
{
    /// <summary>What characteristics add in a second; it is part of no total.</summary>
    public int charAddDps;

    protected override object descValue => AttributeValueFmt.Int(total);

    /// <summary>For the amounts of healing skills, to which characteristics of two kinds add.</summary>
    public void Load_SkillAttr(
        Part? part, SkillAttr attr, MedicInfo medicInfo, CharType charTypeAdd1, CharType charTypeAddPercent1, CharType charTypeAddMPS1,
        CharType charTypeAdd2, CharType charTypeAddPercent2, CharType charTypeAddMPS2)
    {
        // Clears everything and sets base_ and char_ from the skill, so the gains below come on
        // top. Calling SumChar afterwards would overwrite char_ from gain fields that are 0.
        Load_SkillAttr(part, attr);
        if (part == null || attrName == "") return;
        part.charList.GetCharGain(charTypeAdd1, charTypeAddPercent1, charTypeAddMPS1, out var flat1, out var percent1, out int perSecond1);
        part.charList.GetCharGain(charTypeAdd2, charTypeAddPercent2, charTypeAddMPS2, out var flat2, out var percent2, out int perSecond2);
        // Both percentages are summed before the fraction is dropped: 10 and 5 percent of a base
        // of 200 add 30. Gains per second are first converted by medicInfo into an amount per hit.
        char_ += flat1 + flat2 + medicInfo.DPS2DPH(perSecond1 + perSecond2) + Numbers.Truncate((percent2 + percent1) * base_ * 0.01f);
    }

    /// <summary>Adds further characteristics to the loaded ones.</summary>
    public void AddChar(Part part, CharType charTypeAdd, CharType charTypeAddPercent)
    {
        // Changes only the stored gains; the total follows after the next SumChar.
        part.charList.GetCharGain(charTypeAdd, charTypeAddPercent, out int add, out var percent);
        charAdd += add;
        charAddPercent += percent;
    }

    public void LoadCharDps(Part part, CharType charTypeAdd, CharType charTypeAddPercent, CharType charTypeAddDps)
    {
        LoadChar(part, charTypeAdd, charTypeAddPercent);
        charAddDps = part.charList.GetCharGainInt(charTypeAddDps);
    }

    public void AddCharDps(Part part, CharType charTypeAdd, CharType charTypeAddPercent, CharType charTypeAddDPS)
    {
        AddChar(part, charTypeAdd, charTypeAddPercent);
        charAddDps += part.charList.GetCharGainInt(charTypeAddDPS);
    }

    /// <summary>Unlike the other gains, those for a second are not summed into anything.</summary>
    public void SumCharDps() { }

    /// <summary>
    /// Reads the base with the share of other parts, so both must be set first, and the unit must
    /// have its stat points.
    /// </summary>
    public void LoadSpAttack(Unit unit, DamageType dt) => sp = unit.statPoint!.GetAttackGain(baseIncludeSub, dt);

    public override string GetValueText() => AttributeValueFmt.Int(total, added);
    public override string GetTotalText() => AttributeValueFmt.Int(total);
    public override string GetAddText() => AttributeValueFmt.IntAddOnly(added);

    protected override int From(float value) => Numbers.Truncate(value);
    protected override int Read(XmlElement? e, int defaultValue) => KestXmlUtils.ReadAttrInt(e, attrName, defaultValue);
    protected override void Grow(Part part) => ConfigPartGrowth.GetUp(out levelUp, out starUp, part, base1, levelUp1, starUp1);

    protected override void LoadGains(CharacteristicsList list, CharType add, CharType percent, CharType maxPercent) =>
        list.GetCharGain(add, percent, maxPercent, out charAdd, out charAddPercent, out charAddMaxPercent);

    /// <summary>
    /// Drops the fraction of each share on its own: 1.7 and 1.6 add 2, not 3.
    /// </summary>
    protected override int SumGains(float fromBase, float fromMax) => charAdd + Numbers.Truncate(fromBase) + Numbers.Truncate(fromMax);

    protected override string StepText(Part part, bool isStar)
    {
        // The type of this local picks the whole-number overload of the growth methods.
        int value;
        if (isStar) ConfigPartGrowth.GetOneStarUpAdd(out value, part, base1, levelUp1, starUp1);
        else ConfigPartGrowth.GetOneLevelUpAdd(out value, part, base1, levelUp1, starUp1);
        return value < 1 ? "" : "+" + Numbers.Text(value);
    }
}
