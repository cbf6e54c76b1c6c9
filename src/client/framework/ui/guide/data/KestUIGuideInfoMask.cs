using System.Xml.Serialization;

namespace Game;

/// <summary>What covers the screen during a step of the guide, which input it takes, and the hint that is shown on it.</summary>
public sealed class KestUIGuideInfoMask
{
    /// <summary>No cover, an unseen one, a dark one, or a dark one with holes.</summary>
    public enum MaskMode { No, All, AllAndBG, Focus }

    public enum TextPosition { Lower, Upper, Middle }

    [XmlAttribute] public MaskMode mode;
    [XmlAttribute] public KestUIGuideInputActionType inputAction;
    [XmlAttribute] public string value = "";
    [XmlAttribute] public string textKey = "";
    [XmlAttribute] public TextPosition textPosition;
    [XmlAttribute] public float textKeyPosYAdjust;
    [XmlAttribute] public bool inputWaitTipsShowMaskPanel = true;
}
