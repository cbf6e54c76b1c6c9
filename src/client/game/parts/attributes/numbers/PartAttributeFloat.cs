/*
 * Supplies the fractional versions of the steps that PartAttributeNumber leaves open: reading,
 * growth, loading and summing gains. LoadBase has to run before SumChar, because percentage gains
 * are taken from the base, and LoadChar only stores gains that reach the total once SumChar has
 * put them into char_. Subclasses mostly change just Text and Round.
 */
using System.Xml;

namespace Game;

/// <summary>A fractional number of a part.</summary>
public class PartAttributeFloat(string name, string descKey, float limit) : PartAttributeNumber<float>(name, descKey, limit)
{
    protected override object descValue => total;

    /// <summary>Stands before what a level or a star changes.</summary>
    protected virtual string stepSign => "+";

    public void LoadChar(Part part, CharType charTypeAdd, CharType charTypeAddPercent, CharType charTypeAddMaxPercent) =>
        LoadCharMaxPercent(part, charTypeAdd, charTypeAddPercent, charTypeAddMaxPercent);

    public override string GetValueText() => AttributeValueFmt.Float(total, added);
    public override string GetTotalText() => Text(total);

    /// <summary>Unlike that of whole numbers it shows the total.</summary>
    public override string GetAddText() => AttributeValueFmt.FloatAddOnly(total);

    protected virtual string Text(float value) => AttributeValueFmt.Float(value);
    protected virtual float Round(float value) => AttributeValueFmt.F(value);

    protected override float From(float value) => value;
    protected override float Read(XmlElement? e, float defaultValue) => KestXmlUtils.ReadAttrFloat(e, attrName, defaultValue);
    protected override void Grow(Part part) => ConfigPartGrowth.GetUp(out levelUp, out starUp, part, base1, levelUp1, starUp1);

    protected override void LoadGains(CharacteristicsList list, CharType add, CharType percent, CharType maxPercent) =>
        list.GetCharGain(add, percent, maxPercent, out charAdd, out charAddPercent, out charAddMaxPercent);

    /// <summary>
    /// Rounds once, after the three gains are summed, so small fractions of each can still add up.
    /// </summary>
    protected override float SumGains(float fromBase, float fromMax) => Round(charAdd + fromBase + fromMax);

    protected override string StepText(Part part, bool isStar)
    {
        // The type of this local picks the fractional overload of the growth methods.
        float value;
        if (isStar) ConfigPartGrowth.GetOneStarUpAdd(out value, part, base1, levelUp1, starUp1);
        else ConfigPartGrowth.GetOneLevelUpAdd(out value, part, base1, levelUp1, starUp1);
        // An empty result makes ToTextString drop the whole row, name included, so a step that
        // adds nothing is not shown.
        return value <= 0 ? "" : stepSign + Text(value);
    }
}
