/*
 * Keeps the grants of a part in one list, in the order they were added, and answers questions
 * about them. The loaders for fixed, quality, star and affix skills feed Add, which checks that
 * the skill is known; LoadXml_Old and AddForShow store entries without that check. LoadChar goes
 * over what is in the list at that moment, so it belongs after the loaders. The questions at the
 * end go through Any, which tests the definitions.
 */
using System.Xml;

namespace Game;

/// <summary>The skills that a part grants.</summary>
public class SkillInfoList
{
    public readonly List<SkillInfo> skillInfos = [];

    public SkillInfo Item(int index) => skillInfos[index];
    public int Count() => skillInfos.Count;
    public void Clear() => skillInfos.Clear();
    public bool Contain(string name) => skillInfos.Exists(info => info.name == name);
    /// <summary>
    /// Only the name counts; quality plays no part in the answer. Add doesn't ask this itself, so a
    /// caller who wants no duplicates has to.
    /// </summary>
    public bool CanAdd(string name, int quality) => !Contain(name);

    /// <summary>Leaves out a skill that no table knows.</summary>
    public void Add(string name, int levelAdd, int starAdd, int quality, string remark, IPartProperty part)
    {
        var info = new SkillInfo(name, part, levelAdd, starAdd, quality, remark);
        // The lookup happens while SkillInfo is built, so the test is made on the finished object.
        // Repeated names are kept: a skill both fixed and from an affix gives two entries.
        if (info.infoSkill is not null) skillInfos.Add(info);
    }

    public void AddForShow(string name, Part part, string remark)
    {
        // Stored even when infoSkill is null, and with no added level or stars; with quality -1 a
        // colour can come only through the remark.
        if (!Contain(name)) skillInfos.Add(new SkillInfo(name, part, 0, 0, -1, remark));
    }

    /// <summary>
    /// Takes out every entry of that name, whatever its source.
    /// </summary>
    public void Delete(string name) => skillInfos.RemoveAll(info => info.name == name);

    /// <summary>Gives every grant what the part's characteristics add to it.</summary>
    public void LoadChar(Part part)
    {
        foreach (var info in skillInfos) part.charList.GetCharSkillGain(info);
    }

    public void LoadXml_Fix(XmlElement? skillsNode, Part part) =>
        PartBlocks.Load(skillsNode, "Skill", part, nameof(LoadXml_Fix), element => Add(element, -1, "Fix", part));

    /// <summary>Only what the quality of the player's part allows.</summary>
    public void LoadXml_Quality(XmlElement? skillsNode, DataPart dataPart, Part part) =>
        PartBlocks.Load(skillsNode, "Skill", part, nameof(LoadXml_Quality), element =>
        {
            // An element without a quality attribute is tested as "0".
            if (dataPart.QualityTest(dataPart.name, KestXmlUtils.ReadAttrStr(element, "quality", "0"), out var quality))
                Add(element, quality, "Quality", part);
        });

    /// <summary>Only what the stars of the player's part have unlocked.</summary>
    public void LoadXml_StarUpUnlock(XmlElement? skillsNode, Part part) =>
        PartBlocks.Load(skillsNode, "Skill", part, nameof(LoadXml_StarUpUnlock), element =>
        {
            // The star count after the point is what RemarkText later shows.
            if (PartBlocks.IsStarUpUnlocked(element, part, 0, out var stars)) Add(element, part.quality, $"StarUpUnlock.{stars}", part);
        });

    /// <summary>For definitions that name each element after its skill.</summary>
    public void LoadXml_Old(XmlElement? skillsNode, Part part) =>
        PartBlocks.Load(skillsNode, "*", part, nameof(LoadXml_Old), element =>
            skillInfos.Add(new SkillInfo(element.Name, part, LevelAdd(element), StarAdd(element), -1, "")));

    /// <summary>
    /// The id goes into the remark after the point, where GetAffixId finds it again; an affix adds
    /// levels but no stars.
    /// </summary>
    public void Load_Affix(DataPart dataPart, Part part)
    {
        foreach (var id in dataPart.affixIds)
        {
            var affix = InfoAffix.Get(id);
            if (affix is not { active: true }) KestLog.Debug($"Load_Affix: affix not found or unactive : {dataPart.id}:{id}");
            else if (affix.isSkill) Add(affix.skillName!, affix.skillLevelAdd, 0, affix.quality, $"Affix.{id}", part);
        }
    }

    private void Add(XmlElement element, int quality, string remark, Part part) =>
        Add(KestXmlUtils.ReadAttrStr(element, "name", ""), LevelAdd(element), StarAdd(element), quality, remark, part);

    private static int LevelAdd(XmlElement element) => KestXmlUtils.ReadAttrInt(element, "levelAdd", 0);
    private static int StarAdd(XmlElement element) => KestXmlUtils.ReadAttrInt(element, "starAdd", 0);

    /// <summary>
    /// Entries with a null infoSkill never reach the test, so the lambdas below needn't check for
    /// it.
    /// </summary>
    private bool Any(Func<InfoSkill, bool> test) => skillInfos.Exists(info => info.infoSkill is { } skill && test(skill));

    public bool CantainCategory(SkillCategory category) => Any(info => info.generic.category == category);
    public bool ContainSkillHasCooldown() => Any(info => info.isCooldown);
    public bool ContainSkillCanLevelUp() => Any(info => info.canLevelUp);
    public bool ContainSkillCanAttrGain() => Any(info => info.canAttrGain);
    public bool ContainSkillIsAttack() => Any(info => info.isAttack);
    public bool ContainSkillIsMedic() => Any(info => info.isMedic);
    public bool ContainSkillIsUnitMedic() => Any(info => info.isUnitMedic);
    public bool ContainSkillIsShieldMedic() => Any(info => info.isShieldMedic);
    public bool ContainSkillIsArmorMedic() => Any(info => info.isArmorMedic);
    public bool ContainSkillCanSpecialUp() => Any(info => info.canSpecialUp);
    public bool ContainSkillIsAttackCount() => Any(info => info.isAttackCount);
    public bool ContainSkillIsDuration() => Any(info => info.isDuration);
    public bool ContainCharTarget(string target) => Any(info => info.IsCharTarget(target));
}
