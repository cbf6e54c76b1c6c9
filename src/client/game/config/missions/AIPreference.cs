using System.Xml.Serialization;

namespace Game;

/// <summary>How the computer opponent plays a mission.</summary>
public class AIPreference
{
    [XmlAttribute] public int cheatLevel, rushLevel;
}
