using System.Xml.Serialization;

namespace Game;

/// <summary>One conversation.</summary>
public sealed class QXDialogStage
{
    [XmlAttribute] public string name = "";
    [XmlAttribute] public QXDialogCondition condition;

    /// <summary>A mission, or whatever else the moment depends on; -1 for nothing.</summary>
    [XmlAttribute] public int conditionParam = -1;

    [XmlAttribute] public bool oneTimeOnly = true;
    [XmlAttribute] public bool disableSkip;
    [XmlElement("d")] public List<QXDialogItem> dialogItems = [];
}
