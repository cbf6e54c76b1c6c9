using System.Xml;

namespace Game;

/// <summary>A flag of an attack; its row is its name alone.</summary>
public class PartAttributeBool(string name, string descKey) : PartAttributeRow(descKey)
{
    public bool value;
    public readonly string attrName = name;

    /// <summary>A characteristic turned it on.</summary>
    public bool isChar;

    public void Clear() => value = false;

    public void LoadBase(Part part, XmlElement? e, bool baseDefault) =>
        value = attrName == "" ? baseDefault : KestXmlUtils.ReadAttrBool(e, attrName, baseDefault);

    /// <summary>For flags that the tables write as a number.</summary>
    public void LoadBaseAsValue(Part part, XmlElement? e, bool baseDefault) =>
        value = attrName == "" ? baseDefault : KestXmlUtils.ReadAttrFloat(e, attrName, baseDefault ? 1 : 0) > 0;

    public void Load_SkillAttr(Part? part, SkillAttr attr, CharType charTypeBool)
    {
        value = attrName != "" && attr.Get(attrName, 0) > 0;
        if (part != null && attrName != "") LoadChar(part, charTypeBool);
    }

    /// <summary>Several of these can only turn it on.</summary>
    public void LoadChar(Part part, CharType c)
    {
        if (!value && part.charList.GetCharBool(c)) value = isChar = true;
    }

    public override string GetValueText() => "";
    public override string ToTextString() => isChar ? AttributeValueFmt.Highlight(GetNameText()) : GetNameText();
    public override string ToDetailDescText(Part part) => GetNameText();
}
