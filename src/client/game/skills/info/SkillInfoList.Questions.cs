/*
 * Answers yes-or-no questions about the skills in the list, each by running one test over their
 * definitions until one passes.
 */
namespace Game;

/// <content>What can be asked of the list.</content>
public partial class SkillInfoList
{
    /// <summary>
    /// Entries without a definition are passed over, since AddForShow and LoadXml_Old can store
    /// such ones; the test therefore gets a non-null skill. An empty list answers false to each
    /// question.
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
