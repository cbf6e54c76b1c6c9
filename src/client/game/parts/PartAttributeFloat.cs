/*
 * Keeps the shares of one number in separate fields, so that each source can be replaced or shown
 * without disturbing the others. The constructor fixes the name, the text key and the limit, and
 * the key also gives the row its place in the order. Loading, summing and text methods are mostly
 * virtual, so derived classes can change how the shares are gathered and presented.
 */
using System.Xml;

namespace Game;

/// <summary>A fractional number of a part, kept apart by where its shares come from.</summary>
public class PartAttributeFloat(string name, string descKey, float limit) : PartAttribute
{
    /// <summary>
    /// The part's own share; read baseIncludeSub where the other parts' share should count as well.
    /// </summary>
    public float base_;

    /// <summary>What characteristics add.</summary>
    public float char_;

    /// <summary>What stat points add.</summary>
    public float sp;

    /// <summary>The same value of the unit's other parts.</summary>
    public float sub;

    public float base1;
    public float levelUp1;
    public float starUp1;
    public float levelUp;
    public float starUp;
    public float charAdd;
    public float charAddPercent;
    public float charAddMaxPercent;
    public readonly string attrName = name;
    /// <summary>
    /// Both the displayed name and the starting sort value are looked up by this key, not by
    /// attrName.
    /// </summary>
    public readonly string descKey = descKey;

    /// <summary>The most that the total can be; 0 or less means no limit.</summary>
    public readonly float limit = limit;

    /// <summary>
    /// Read from the configuration once at construction; a caller may set another value later.
    /// </summary>
    public float sort { get; set; } = PartAttributeConfig.GetSort(descKey);
    /// <summary>
    /// Leaves out characteristics and stat points and doesn't apply the limit: base_ 10 and sub 2.5
    /// give 12.5.
    /// </summary>
    public float baseIncludeSub => base_ + sub;
    public virtual float total => throw new NotImplementedException();

    public void Clear() => throw new NotImplementedException();
    public void CopyBaseFrom(PartAttributeFloat src) => throw new NotImplementedException();
    public void LoadBase(Part part, XmlElement? e_base, XmlElement? e_levelup, XmlElement? e_starup, float baseDefault) => throw new NotImplementedException();
    public void Load_SkillAttr(Part? part, SkillAttr attr, CharType charTypeAdd) => throw new NotImplementedException();
    public virtual void LoadChar(Part part, CharType charTypeAdd, CharType charTypeAddPercent, CharType charTypeAddMaxPercent) => throw new NotImplementedException();
    public virtual void LoadChar(Part part, CharType charTypeAdd, CharType charTypeAddPercent) => throw new NotImplementedException();
    public virtual void LoadChar(Part part, CharType charTypeAdd) => throw new NotImplementedException();
    public virtual void LoadSp(Unit unit, StatGainType stType) => throw new NotImplementedException();
    /// <summary>
    /// Hands 0 to the overload, so a class that overrides only that one changes this call too.
    /// </summary>
    public virtual void SumChar() => SumChar(0);
    public virtual void SumChar(float maxValue) => throw new NotImplementedException();

    public virtual string GetNameText() => PartAttributeConfig.GetAttribueName(descKey);
    public virtual string GetValueText() => throw new NotImplementedException();
    public virtual string GetTotalText() => throw new NotImplementedException();
    public virtual string GetAddText() => throw new NotImplementedException();
    public virtual string ToTextString() => throw new NotImplementedException();
    public virtual string ToTextString(Part part, PartAttributeShowContent content) => throw new NotImplementedException();
    public virtual string ToDetailDescText(Part part) => throw new NotImplementedException();
}
