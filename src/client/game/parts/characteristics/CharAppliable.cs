/*
 * Decides from the number of a characteristic type and the make-up of a part whether the two fit.
 * ApplyCheck sorts the type by its band: skill types go to SkillsBear, and what is left for a
 * weapon goes to WeaponBears, which look for the trait that the type needs. The bands are ranges
 * of enum numbers, so the order of the members in CharType is part of the rule. CanHave puts the
 * scope before this check, and the loaders of CharacteristicsList leave out what it refuses.
 */
using static Game.CharType;

namespace Game;

/// <summary>The rule that tells which part can bear which characteristic.</summary>
public static class CharAppliable
{
    /// <summary>
    /// The arms run from the highest band down, so each needs just a lower bound and their order
    /// matters. Skill types are judged by the part's skills even on a weapon, since that arm comes
    /// before the weapon's. In the last arm a type numbered 3012 gives 3 and fits a part whose
    /// partType has the value 3.
    /// </summary>
    public static bool ApplyCheck(Part part, CharType c, string target) => c switch
    {
        > _CommonStart => true,
        > _SkillStart => SkillsBear(part.skillInfoList, c, target),
        _ when part.partType == PartType.Weapon => WeaponBears(part, c),
        // Each other kind of part has the band of a thousand that its number begins.
        _ => (int)c / 1000 == (int)part.partType,
    };

    public static bool ApplyCheckSimpleUnit(Unit unit, CharType ch) => true;

    /// <summary>Whether a part may have a characteristic of its own: what is meant for others it only carries.</summary>
    public static bool CanHave(Part part, Characteristic c) => c.scope != CharScope.Self || ApplyCheck(part, c.type, c.target);

    /// <summary>
    /// In the first three bands the distance from the band's general type is the category number:
    /// the type 2 above SkillLevelAdd asks for category 2, the general type itself gives 0 and asks
    /// for none. A skill type outside these bands is refused.
    /// </summary>
    private static bool SkillsBear(SkillInfoList skills, CharType c, string target) => c switch
    {
        > _SkillLevelUpStart and < _SkillLevelUpEnd => skills.ContainSkillCanLevelUp() && HasCategory(skills, c - SkillLevelAdd),
        > _SkillCDReduceStart and < _SkillCDReduceEnd =>
            skills.ContainSkillHasCooldown() && HasCategory(skills, c - SkillCooldownReducePoint),
        > _SkillAttrAddStart and < _SkillAttrAddEnd => skills.ContainSkillCanAttrGain() && HasCategory(skills, c - SkillAttrAddPercent),
        > _SkillAttackStart and < _SkillAttackEnd => skills.ContainSkillIsAttack(),
        > _SkillSpecialAttrStart and < _SkillSpecialAttrEnd => skills.ContainSkillCanSpecialUp(),
        > _SkillTargetStart and < _SkillTargetEnd => skills.ContainCharTarget(target) && TargetBears(skills, c),
        > _SkillMedicStart and < _SkillMedicEnd => skills.ContainSkillIsMedic(),
        SkillAttackCountAdd => skills.ContainSkillIsAttackCount(),
        SkillDurationAdd => skills.ContainSkillIsDuration(),
        _ => false,
    };

    /// <summary>The first type of a band is for all skills, the others for one category each.</summary>
    private static bool HasCategory(SkillInfoList skills, int category) => category == 0 || skills.CantainCategory((SkillCategory)category);

    /// <summary>
    /// The target is already known to be among the skills here; what remains is whether the skills
    /// have the trait that the type changes. A new targeted type is refused until it has an arm
    /// here.
    /// </summary>
    private static bool TargetBears(SkillInfoList skills, CharType c) => c switch
    {
        SkillTargetCooldownReducePercent or SkillTargetCooldownReducePoint => skills.ContainSkillHasCooldown(),
        SkillTargetLevelAdd => skills.ContainSkillCanLevelUp(),
        SkillTargetAttrAddPercent => skills.ContainSkillCanAttrGain(),
        SkillTargetAttrSpecialUp or SkillTargetAttrSpecialAddPercent => skills.ContainSkillCanSpecialUp(),
        SkillTargetDurationAdd => skills.ContainSkillIsDuration(),
        SkillTargetAttackCountAdd => skills.ContainSkillIsAttackCount(),
        _ => false,
    };

    /// <summary>
    /// Heavy and light types are settled by partSub alone. The others need the weapon itself, so a
    /// part whose partImp is no Weapon is refused.
    /// </summary>
    private static bool WeaponBears(Part part, CharType c) => c switch
    {
        >= _WeaponStart and < _WeaponCommonEnd => true,
        > _WeaponHeavyStart and < _WeaponHeavyEnd => part.partSub == PartSub.WeaponHeavy,
        > _WeaponLightStart and < _WeaponLightEnd => part.partSub == PartSub.WeaponLight,
        _ => part.partImp is Weapon weapon && WeaponBears(weapon, c),
    };

    private static bool WeaponBears(Weapon weapon, CharType c)
    {
        // A null from Living fails the pattern and counts as not cyclic.
        var isCyclic = weapon.Living() is { attackMode: AttackMode.DPC, cooldown: > 0 };
        // A cyclic weapon takes both cooldown and duration types, one in Cooldown mode just the
        // cooldown types. For attack modes the distance from the band's start is the
        // AttackModeDesc value, so the first type after the start stands for 1; without weaponInfo
        // nothing matches.
        return c switch
        {
            > _WeaponNormalStart and < _WeaponNormalEnd => weapon.attackMode == AttackMode.Normal,
            > _WeaponCooldownStart and < _WeaponCooldownEnd => isCyclic || weapon.attackMode == AttackMode.Cooldown,
            > _WeaponDurationStart and < _WeaponDurationEnd => isCyclic,
            > _WeaponDamageTypeKineticStart and < _WeaponDamageTypeKineticEnd => Deals(weapon, DamageType.Kinetic),
            > _WeaponDamageTypeEnergyStart and < _WeaponDamageTypeEnergyEnd => Deals(weapon, DamageType.Energy),
            > _WeaponDamageTypeExplosiveStart and < _WeaponDamageTypeExplosiveEnd => Deals(weapon, DamageType.Explosive),
            > _WeaponDamageTypeParticleStart and < _WeaponDamageTypeParticleEnd => Deals(weapon, DamageType.Particle),
            > _WeaponDamageTypeQuantumStart and < _WeaponDamageTypeQuantumEnd => Deals(weapon, DamageType.Quantum),
            > _WeaponAttackModeStart and < _WeaponAttackModeEnd =>
                weapon.weaponInfo?.attackModeDesc == (AttackModeDesc)(c - _WeaponAttackModeStart),
            _ => false,
        };
    }

    /// <summary>
    /// The damage type is a set of flags, so one weapon can pass for several types. Without
    /// weaponInfo the comparison with true gives false.
    /// </summary>
    private static bool Deals(Weapon weapon, DamageType type) => weapon.weaponInfo?.damageType.HasFlag(type) == true;
}
