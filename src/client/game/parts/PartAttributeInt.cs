/*
 * Holds one whole-number attribute of a part as separate shares instead of one sum, so that a text
 * can tell the base from what was added to it. The shares are public fields that code outside can
 * set directly. The name text and the place in a list both come from descKey, while attrName is
 * only kept for callers.
 */
using System.Xml;

namespace Game;

/// <summary>A whole number of a part, kept apart by where its shares come from.</summary>
public class PartAttributeInt(string name, string descKey, int limit) : PartAttribute
{
    /// <summary>
    /// The part's own share, without sub, char_ and sp; baseIncludeSub joins it with sub.
    /// </summary>
    public int base_;

    /// <summary>What characteristics add.</summary>
    public int char_;

    /// <summary>What stat points add.</summary>
    public int sp;

    /// <summary>The same value of the unit's other parts.</summary>
    public int sub;

    public int base1;
    public int levelUp1;
    public int starUp1;
    public int levelUp;
    public int starUp;
    public int charAdd;
    /// <summary>
    /// A float, unlike charAdd, so a fraction of a percentage isn't cut off.
    /// </summary>
    public float charAddPercent;
    public float charAddMaxPercent;
    public readonly string attrName = name;
    public readonly string descKey = descKey;

    /// <summary>The most that the total can be; 0 or less means no limit.</summary>
    public readonly int limit = limit;

    /// <summary>
    /// Taken from descKey once, at construction; a key without a place gets 999. A collector
    /// compares it only while inserting the row, so a change made after that doesn't move the row.
    /// </summary>
    public float sort { get; set; } = PartAttributeConfig.GetSort(descKey);
    /// <summary>
    /// Leaves out char_ and sp: base_ 100, sub 20 and char_ 15 give 120. It is worked out at each
    /// read, so it follows later changes to either field.
    /// </summary>
    public virtual int baseIncludeSub => base_ + sub;
    public virtual int total => throw new NotImplementedException();

    public void Clear() => throw new NotImplementedException();
    public void CopyBaseFrom(PartAttributeInt src) => throw new NotImplementedException();
    public void LoadBase(Part part, XmlElement? e_base, XmlElement? e_levelup, XmlElement? e_starup, int baseDefault) => throw new NotImplementedException();
    /// <summary>
    /// Not virtual: PartAttributeSkillAttackCount hides this overload with its own, so the declared
    /// type of the variable decides which one a call reaches.
    /// </summary>
    public void Load_SkillAttr(Part? part, SkillAttr attr) => throw new NotImplementedException();
    public void Load_SkillAttr(Part? part, SkillAttr attr, CharType charTypeAdd) => throw new NotImplementedException();

    public void Load_SkillAttr(
        Part? part, SkillAttr attr, MedicInfo medicInfo, CharType charTypeAdd1, CharType charTypeAddPercent1, CharType charTypeAddMPS1,
        CharType charTypeAdd2, CharType charTypeAddPercent2, CharType charTypeAddMPS2) => throw new NotImplementedException();

    public void LoadChar(Part part, CharType charTypeAdd, CharType charTypeAddPercent = CharType.None) => throw new NotImplementedException();
    public void LoadCharMaxPercent(Part part, CharType charTypeAdd, CharType charTypeAddPercent, CharType charTypeAddMaxPercent) => throw new NotImplementedException();
    public void AddChar(Part part, CharType charTypeAdd, CharType charTypeAddPercent) => throw new NotImplementedException();
    public void LoadSp(Unit unit, StatGainType stType) => throw new NotImplementedException();
    public void LoadSpAttack(Unit unit, DamageType dt) => throw new NotImplementedException();
    public void SumChar() => SumChar(0);
    public void SumChar(int maxValue) => throw new NotImplementedException();

    public virtual string GetNameText() => PartAttributeConfig.GetAttribueName(descKey);
    public virtual string GetValueText() => throw new NotImplementedException();
    public virtual string GetTotalText() => throw new NotImplementedException();
    public virtual string GetAddText() => throw new NotImplementedException();
    public virtual string ToTextString() => throw new NotImplementedException();
    public virtual string ToTextString(Part part, PartAttributeShowContent content) => throw new NotImplementedException();
    public virtual string ToDetailDescText(Part part) => throw new NotImplementedException();
}
