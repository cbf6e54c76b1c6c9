using System.Xml.Serialization;

namespace Game;

/// <summary>Names the class that steers something; "Lua_" before it names a script's.</summary>
[XmlType("Controller")]
public class InfoController
{
    [XmlAttribute] public string name = "";
}

/// <summary>Free values for a controller.</summary>
[XmlRoot("ControllerParam")]
public class InfoControllerParam : KestXmlParam;
