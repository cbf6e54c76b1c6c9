using System.Xml.Serialization;

namespace Game;

/// <summary>The hand that a step of the guide shows, and the seconds of its moves.</summary>
public sealed class KestUIGuideInfoPointer
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public string textKey = "";
    [XmlAttribute] public float loopTime = 1;
    [XmlAttribute] public float pressTime = 0.5f;
    [XmlAttribute] public float holdTime;
    [XmlAttribute] public float dragTime = 1;
    [XmlAttribute] public KestUIGuideInputActionType inputAction = KestUIGuideInputActionType.Click;
}
