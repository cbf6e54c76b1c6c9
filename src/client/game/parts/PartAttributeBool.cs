/*
 * Holds one on/off value of an attack together with a mark for whether a characteristic caused it,
 * and shows it by name, since a flag has no number to print.
 */
using System.Xml;

namespace Game;

/// <summary>A flag of an attack; its row is its name alone.</summary>
public class PartAttributeBool(string name, string descKey) : PartAttributeRow(descKey)
{
    public bool value;
    public readonly string attrName = name;

    /// <summary>A characteristic turned it on.</summary>
    public bool isChar;

    /// <summary>
    /// Resets the value alone; isChar keeps its state.
    /// </summary>
    public void Clear() => value = false;
    public void LoadBase(Part part, XmlElement? e, bool baseDefault) => throw new NotImplementedException();
    public void LoadBaseAsValue(Part part, XmlElement? e, bool baseDefault) => throw new NotImplementedException();
    public void Load_SkillAttr(Part? part, SkillAttr attr, CharType charTypeBool) => throw new NotImplementedException();
    public void LoadChar(Part part, CharType c) => throw new NotImplementedException();
    public override string GetValueText() => "";
    public override string ToTextString() => throw new NotImplementedException();
    /// <summary>
    /// The name serves as the description too.
    /// </summary>
    public override string ToDetailDescText(Part part) => GetNameText();
}
