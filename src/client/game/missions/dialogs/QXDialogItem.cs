using System.Xml.Serialization;

namespace Game;

/// <summary>One line of a conversation.</summary>
public sealed class QXDialogItem
{
    /// <summary>The picture of the speaker.</summary>
    [XmlAttribute] public string avatar = "";

    [XmlAttribute] public string name = "";

    /// <summary>The speaker stands on the left.</summary>
    [XmlAttribute] public bool lr;

    /// <summary>What the screen behind shows meanwhile.</summary>
    [XmlAttribute] public string uiShow = "";

    [XmlAttribute] public bool positionUp;

    /// <summary>The line gives way to what is behind it.</summary>
    [XmlAttribute] public bool hide;

    [XmlAttribute] public string emotion = "";
    [XmlAttribute] public string background = "";
    [XmlAttribute] public bool isSearchL;
    [XmlAttribute] public bool isSearchR;
    [XmlAttribute] public BgEffect bgEffect;
    [XmlText] public string content = "";
}
