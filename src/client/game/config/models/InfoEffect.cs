using System.Xml.Serialization;

namespace Game;

/// <summary>One visual effect of a model, a skin, a bullet or a skill.</summary>
[XmlType("Effect")]
public class InfoEffect
{
    private (string type, string name, string whole) joined = ("", "", "");

    [XmlAttribute] public string name = "";

    /// <summary>Both together name the style that tells what the effect looks like; the effect "NONE" shows nothing.</summary>
    [XmlAttribute] public string effectType = "", effectName = "";

    [XmlAttribute] public string key = "";
    [XmlAttribute] public float execTimePoint = 1;

    /// <summary>The point of the model on which it sits; empty for the model's own.</summary>
    [XmlAttribute] public string pointOn = "";
    [XmlAttribute] public ModelAttachMode attach;

    /// <summary>How long it was made for, and how long it has to last.</summary>
    [XmlAttribute] public float referenceDuration = 1, requireDuration;

    /// <summary>A tint as RRGGBBAA; empty for none.</summary>
    [XmlAttribute] public string color = "";

    /// <summary>0 or less for none.</summary>
    [XmlAttribute] public float scale = -1;

    /// <summary>How it looks for a faction's art style; null when it shows nothing.</summary>
    public EffectStyle? GetEffectStyle(Style style)
    {
        if (effectName == Const.NONE_EFFECT) return null;
        var found = DefineEffectStyle.Get(style, styleName);
        return found?.protoType == null ? null : found;
    }

    /// <summary>Kept, as every shot asks for it.</summary>
    private string styleName
    {
        get
        {
            if (joined.type != effectType || joined.name != effectName)
                joined = (effectType, effectName, effectName == "" ? effectType : $"{effectType}_{effectName}");
            return joined.whole;
        }
    }
}
