/*
 * Turns the characteristics in charList into bonuses for one skill or for created units.
 * GetCharSkillGain has TypeFor reduce each type to its general form, then sums those that the
 * skill can use. GetUnitCreateGainAdd shifts one band of types onto another so that a single
 * switch serves both. The first overwrites its grant, while the second adds to what its info
 * already holds.
 */
using static Game.CharType;

namespace Game;

/// <content>What the list gives to skills, and to the units that its unit creates.</content>
public sealed partial class CharacteristicsList
{
    /// <summary>Writes what the list gives to one skill into its grant.</summary>
    public void GetCharSkillGain(SkillInfo info)
    {
        // Clearing first lets the grant be worked out again after the list has changed, without
        // counting anything twice. It comes before the test for a skill, so a grant without one
        // ends at zero.
        info.levelCharAdd = 0;
        info.starCharAdd = 0;
        info.specialUp = 0;
        info.cdReducePointChar = 0;
        info.attackCountAddChar = 0;
        info.specialAddPercent = 0;
        info.attrAddPercentChar = 0;
        info.durationAddChar = 0;
        if (info.infoSkill is not { } skill) return;
        foreach (var c in charList)
            switch (TypeFor(skill, c))
            {
                // The guards drop a bonus that this skill can't use, even if its type matches.
                // Whole-number bonuses are cut one by one before they are summed: two of 1.6 give
                // 2, not 3.
                case SkillLevelAdd when skill.canLevelUp: info.levelCharAdd += c.valueInt; break;
                case SkillCooldownReducePoint when skill.isCooldown: info.cdReducePointChar += c.valueInt; break;
                case SkillAttrAddPercent when skill.canAttrGain: info.attrAddPercentChar += c.valueFloat; break;
                case SkillAttrSpecialAddPercent when skill.canSpecialUp: info.specialAddPercent += c.valueFloat; break;
                case SkillAttrSpecialUp when skill.canSpecialUp: info.specialUp += c.valueInt; break;
                case SkillAttackCountAdd when skill.isAttackCount: info.attackCountAddChar += c.valueInt; break;
                case SkillDurationAdd when skill.isDuration: info.durationAddChar += c.valueFloat; break;
            }
    }

    /// <summary>The type for all skills that a characteristic for some skills amounts to; none when it isn't meant for this one.</summary>
    private static CharType TypeFor(InfoSkill skill, Characteristic c)
    {
        // A type's distance from the general type is its category number, so SkillLevelAdd + 2
        // becomes SkillLevelAdd for a skill of category 2 and None for the others. CharAppliable
        // counts the same way.
        CharType OfCategory(CharType general) => (int)skill.generic.category == c.type - general ? general : None;
        // General types fall through to the last arm unchanged. None and types foreign to skills
        // match no case in GetCharSkillGain and so add nothing.
        return c.type switch
        {
            >= SkillDamageLevelAdd and <= SkillAttackEffectLevelAdd => OfCategory(SkillLevelAdd),
            >= SkillDamageCooldownReducePoint and <= SkillModifyCooldownReducePoint => OfCategory(SkillCooldownReducePoint),
            >= SkillDamageAttrAddPercent and <= SkillAttackEffectAttrAddPercent => OfCategory(SkillAttrAddPercent),
            > _SkillTargetStart and < _SkillTargetEnd => skill.IsCharTarget(c.target) ? Untargeted(c.type) : None,
            _ => c.type,
        };
    }

    /// <summary>
    /// Each targeted type is turned into its general twin, so the caller's switch needs no cases of
    /// its own for targets. A type missing here adds nothing.
    /// </summary>
    private static CharType Untargeted(CharType type) => type switch
    {
        SkillTargetCooldownReducePoint => SkillCooldownReducePoint,
        SkillTargetLevelAdd => SkillLevelAdd,
        SkillTargetAttrAddPercent => SkillAttrAddPercent,
        SkillTargetAttrSpecialUp => SkillAttrSpecialUp,
        SkillTargetAttrSpecialAddPercent => SkillAttrSpecialAddPercent,
        SkillTargetDurationAdd => SkillDurationAdd,
        SkillTargetAttackCountAdd => SkillAttackCountAdd,
        _ => None,
    };

    /// <summary>Adds what the list gives to units that its unit creates, or to all units of the player.</summary>
    public void GetUnitCreateGainAdd(C4UType c4uType, C4UInfo info)
    {
        // Gains for one target are not taken from this list.
        if (c4uType == C4UType.Target) return;
        var first = c4uType == C4UType.Create ? C4UCreateHpAddPercent : C4UAllHpAddPercent;
        // For Create the shift is zero. Otherwise a type 5 places after C4UAllHpAddPercent is read
        // as the one 5 places after C4UCreateHpAddPercent, so both bands must keep the same order
        // and spacing.
        foreach (var c in charList)
            switch (c.type - first + C4UCreateHpAddPercent)
            {
                // Nothing is reset here, so several lists can add to one info; calling twice for
                // the same list counts it twice.
                case C4UCreateHpAddPercent: info.hpAddPercent += c.valueFloat; break;
                case C4UCreateDefenceAddPercent: info.defenceAddPercent += c.valueFloat; break;
                case C4UCreateShieldHpAddPercent: info.shieldHpAddPercent += c.valueFloat; break;
                case C4UCreateShieldDefenceAddPercent: info.shieldDefenceAddPercent += c.valueFloat; break;
                case C4UCreateWeaponAttackAddPercent: info.weaponAttackAddPercent += c.valueFloat; break;
                case C4UCreateSkillLevelAdd: info.skillLevelAdd += c.valueInt; break;
                case C4UCreateCommonLevelAdd: info.levelAdd += c.valueInt; break;
            }
    }
}
