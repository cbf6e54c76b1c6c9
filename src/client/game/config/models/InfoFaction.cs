/*
 * Loads the factions from XML into one table keyed by faction number. Init empties the public
 * table and hands Tables.Load a callback that reads each record, numbers it, lets _Init turn its
 * colour texts into Color values and collects it. The finished table is published only after the
 * last record, so readers see either null or a full set.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>A faction with its colours and its art style.</summary>
[XmlType("Faction")]
public class InfoFaction
{
    [XmlElement("Name")] public string name = "";
    [XmlIgnore] public int faction;
    [XmlElement("CapitalPlanetId")] public ulong capitalPlanetId;
    [XmlElement("SpriteLookStyle")] public string spriteLookStyle = "";
    [XmlElement("Style")] public Style style;

    /// <summary>The colours as RRGGBBAA.</summary>
    [XmlElement("MainColor")] public string mainColorStr = "";
    [XmlElement("HighlightColor")] public string highlightColorStr = "";
    [XmlElement("LightColor")] public string lightColorStr = "";
    [XmlElement("FocusColor")] public string focusColorStr = "";
    [XmlElement("FocusLightColor")] public string focusLightColorStr = "";
    [XmlElement("FocusHighlightColor")] public string focusHighlightColorStr = "";
    [XmlElement("SecondColor")] public string secondColorStr = "";

    /// <summary>
    /// Derived from the texts above and not read from XML, so a text changed later has no effect
    /// until _Init runs again.
    /// </summary>
    [XmlIgnore] public Color mainColor, highlightColor, lightColor, secondColor, focusColor, focusHighlightColor, focusLightColor;

    /// <summary>By number; null after a load that failed.</summary>
    public static Dictionary<int, InfoFaction>? factions { get; private set; }

    public static bool Init()
    {
        // Cleared before the load starts, so a load that throws midway leaves null and not the
        // previous factions.
        factions = null;
        return Tables.Load(nameof(InfoFaction), () =>
        {
            var loaded = new Dictionary<int, InfoFaction>();
            Tables.resources.LoadAllXmlData<InfoFaction>($"{Tables.info}/Faction", (name, faction) =>
            {
                if (faction is null) throw new FormatException($"faction {name} can't be read");
                // The number comes from the record's name and not from its content: a record named
                // "3" becomes faction 3. Add then throws if two names parse to the same number.
                faction.faction = Numbers.ParseInt(name);
                faction._Init();
                loaded.Add(faction.faction, faction);
            });
            factions = loaded;
            return true;
        });
    }

    /// <summary>Reads the colours from their texts.</summary>
    public void _Init()
    {
        mainColor = KestColor.HexStrToColor(mainColorStr);
        highlightColor = KestColor.HexStrToColor(highlightColorStr);
        lightColor = KestColor.HexStrToColor(lightColorStr);
        secondColor = KestColor.HexStrToColor(secondColorStr);
        focusColor = KestColor.HexStrToColor(focusColorStr);
        focusHighlightColor = KestColor.HexStrToColor(focusHighlightColorStr);
        focusLightColor = KestColor.HexStrToColor(focusLightColorStr);
    }
}
