/*
 * Keeps the tech table read from the "TalentTech" definitions and finds techs in it by type or by
 * id. Init swaps in the loaded table and then has QXTechFunc rebuild its grants. RunTechCharFunc
 * joins the two, and does nothing for a type that the table lacks.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>The techs of the research tree.</summary>
[XmlRoot("QXTalentTechDefine")]
public class QXTalentTechDefine
{
    [XmlElement("Tech")] public List<InfoTalentTech> techs = [];

    public static QXTalentTechDefine inst { get; private set; } = new();

    public static bool Init() => Tables.Load<QXTalentTechDefine>(Tables.define, "TalentTech", table =>
    {
        inst = table;
        QXTechFunc.Init();
    });

    /// <summary>
    /// Searches the list from the front, so the first entry wins if a type occurs twice; null when
    /// there is none.
    /// </summary>
    public static InfoTalentTech? Get(QXTalentTechType techType) => inst.techs.Find(tech => tech.type == techType);
    public static InfoTalentTech? Get(int id) => inst.techs.Find(tech => tech.id == id);

    /// <summary>Gives a player's units what a learnt tech grants.</summary>
    public static void RunTechCharFunc(QXTalentTechType techType, int techLevel, PlayerGlobalChars chars)
    {
        if (Get(techType) is { } tech) QXTechFunc.RunTechCharFunc(tech, techLevel, chars);
    }
}
