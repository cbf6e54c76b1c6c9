using System.Xml.Serialization;

namespace Game;

/// <summary>Where a step of the guide points: at an object, or without one at a fixed rectangle of the screen.</summary>
public sealed class KestUIGuideInfoFocus
{
    [XmlAttribute] public string target = "";
    [XmlAttribute] public float x = 960;
    [XmlAttribute] public float y = 540;

    /// <summary>A width and height above 0 also replace the measured size of a target.</summary>
    [XmlAttribute] public float w;

    [XmlAttribute] public float h;
    [XmlAttribute] public float pointerOffsetX;
    [XmlAttribute] public float pointerOffsetY;
    [XmlAttribute] public float scale = 1;
}
