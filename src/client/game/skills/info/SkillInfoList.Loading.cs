/*
 * Fills the list from a part's definition nodes and from the affixes of the player's part. Each
 * XML loader hands PartBlocks.Load a callback that turns one element into a grant, mostly through
 * the private Add, which reads name, levelAdd and starAdd. The remark passed along marks the
 * source, and SkillInfo later takes colour and origin text from it, so its spelling must match
 * there.
 */
using System.Xml;

namespace Game;

/// <content>The skills that a part has from its definition and its affixes.</content>
public partial class SkillInfoList
{
    public void LoadXml_Fix(XmlElement? skillsNode, Part part) =>
        PartBlocks.Load(skillsNode, "Skill", part, nameof(LoadXml_Fix), element => Add(element, -1, "Fix", part));

    /// <summary>Only what the quality of the player's part allows.</summary>
    public void LoadXml_Quality(XmlElement? skillsNode, DataPart dataPart, Part part) =>
        PartBlocks.Load(skillsNode, "Skill", part, nameof(LoadXml_Quality), element =>
        {
            // The quality that QualityTest gives out is stored with the grant, where it picks the
            // colour from 1 up.
            if (dataPart.QualityTest(dataPart.name, KestXmlUtils.ReadAttrStr(element, "quality", "0"), out var quality))
                Add(element, quality, "Quality", part);
        });

    /// <summary>Only what the stars of the player's part have unlocked.</summary>
    public void LoadXml_StarUpUnlock(XmlElement? skillsNode, Part part) =>
        PartBlocks.Load(skillsNode, "Skill", part, nameof(LoadXml_StarUpUnlock), element =>
        {
            if (PartBlocks.IsStarUpUnlocked(element, part, 0, out var stars)) Add(element, part.quality, $"StarUpUnlock.{stars}", part);
        });

    /// <summary>For definitions that name each element after its skill.</summary>
    public void LoadXml_Old(XmlElement? skillsNode, Part part) =>
        PartBlocks.Load(skillsNode, "*", part, nameof(LoadXml_Old), element =>
            skillInfos.Add(new SkillInfo(element.Name, part, LevelAdd(element), StarAdd(element), -1, "")));

    public void Load_Affix(DataPart dataPart, Part part)
    {
        foreach (var id in dataPart.affixIds)
        {
            var affix = InfoAffix.Get(id);
            // The pattern also catches a null affix; such ids are only logged and the loop goes
            // on. An active affix that isn't a skill is passed over without a message.
            if (affix is not { active: true }) KestLog.Debug($"Load_Affix: affix not found or unactive : {dataPart.id}:{id}");
            else if (affix.isSkill) Add(affix.skillName!, affix.skillLevelAdd, 0, affix.quality, $"Affix.{id}", part);
        }
    }

    private void Add(XmlElement element, int quality, string remark, Part part) =>
        Add(KestXmlUtils.ReadAttrStr(element, "name", ""), LevelAdd(element), StarAdd(element), quality, remark, part);

    private static int LevelAdd(XmlElement element) => KestXmlUtils.ReadAttrInt(element, "levelAdd", 0);
    private static int StarAdd(XmlElement element) => KestXmlUtils.ReadAttrInt(element, "starAdd", 0);
}
