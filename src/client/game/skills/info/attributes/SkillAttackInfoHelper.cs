namespace Game;

/// <summary>The attack of a skill as attributes, for its texts.</summary>
public sealed class SkillAttackInfoHelper
{
    public readonly AttackInfo attackInfo = new();
    public readonly AntiListInfo antiListInfo = new();
    public readonly PartAttributeInt attackAttr = new("attack", "Attack", 0);
    public readonly PartAttributeInt attackCountAttr = new PartAttributeSkillAttackCount("attackCount", "firePointCount", "AttackCount", 0);
    public readonly PartAttributeInt critProbAttr = new("critProb", "CritProb", 0);
    public readonly PartAttributePercent critAttackAddPercentAttr = new("critAttackAddPercent", "CritAttackAddPercent", 0);
    public readonly PartAttributeIntChar defencePenetration = new("DefencePenetration", 0);
    public readonly PartAttributeIntChar armorPenetration = new("ArmorPenetration", 0);
    public readonly PartAttributeIntChar resistancePenetration = new("ResistancePenetration", 0);
    public readonly PartAttributeIntChar backHitCrit = new("BackHitCrit", 0);
    public readonly PartAttributePercentChar backHitCritAttackAddPercent = new("BackHitCritAttackAddPercent", 0);
    public readonly PartAttributePercentChar hitStrengthAddPercent = new("HitStrengthAddPercent", 0);
    public readonly PartAttributePercentChar armorDestroyAddPercent = new("ArmorDestroyAddPercent", 0);
    public readonly PartAttributeBool armorIgnore = new("armorIgnore", "ArmorIgnore");
    public readonly PartAttributeBool shieldIgnore = new("shieldIgnore", "ShieldIgnore");
    public readonly PartAttributeBool dodgeIgnore = new("dodgeIgnore", "DodgeIgnore");
    public readonly PartAttributeBool shieldAbsorptivityIgnore = new("shieldAbsorptivityIgnore", "ShieldAbsorptivityIgnore");
    public readonly PartAttributeBool armorDeflectionIgnore = new("armorDeflectionIgnore", "ArmorDeflectionIgnore");
    public float aoeRadius;
    public AttackMode attackMode;

    public void Load(Part? part, SkillAttr attr, InfoSkill infoSkill)
    {
        (aoeRadius, attackMode) = (attr.Get("aoeRadius", 0), infoSkill.info.GetEnum("attackMode", AttackMode.Normal));
        attackAttr.Load_SkillAttr(part, attr);
        attackCountAttr.Load_SkillAttr(part, attr);
        critProbAttr.Load_SkillAttr(part, attr, CharType.SkillCritProbAdd);
        critAttackAddPercentAttr.Load_SkillAttr(part, attr, CharType.SkillCritAttackAddPercent);
        critAttackAddPercentAttr.base_ += AttackCalc.defaultCritAttackAddPercent;
        critAttackAddPercentAttr.base1 += AttackCalc.defaultCritAttackAddPercent;
        armorIgnore.Load_SkillAttr(part, attr, CharType.SkillArmorIgnore);
        shieldIgnore.Load_SkillAttr(part, attr, CharType.SkillShieldIgnore);
        dodgeIgnore.Load_SkillAttr(part, attr, CharType.SkillDodgeIgnore);
        shieldAbsorptivityIgnore.Load_SkillAttr(part, attr, CharType.SkillShieldAbsorptivityIgnore);
        armorDeflectionIgnore.Load_SkillAttr(part, attr, CharType.SkillArmorDeflectionIgnore);
        if (part != null) LoadChar(part);
    }

    /// <summary>The rows that only characteristics fill.</summary>
    private void LoadChar(Part part)
    {
        hitStrengthAddPercent.LoadChar(part, CharType.SkillHitStrengthAddPercent);
        backHitCrit.LoadChar(part, CharType.SkillBackHitCrit);
        backHitCritAttackAddPercent.LoadChar(part, CharType.SkillBackHitCritAttackAddPercent);
        armorDestroyAddPercent.LoadChar(part, CharType.SkillArmorDestroyAddPercent);
        defencePenetration.LoadChar(part, CharType.SkillDefencePenetrate);
        armorPenetration.LoadChar(part, CharType.SkillArmorPenetrate);
        resistancePenetration.LoadChar(part, CharType.SkillResistancePenetrate);
    }

    /// <summary>A row for each value that there is.</summary>
    public string ToText(bool showAttack)
    {
        (PartAttribute row, bool isShown)[] rows =
        [
            (new PartAttributeTextDamageType(attackInfo.damageType), true), (antiListInfo.anti, antiListInfo.anti.valid),
            (attackAttr, showAttack && attackAttr.total > 0), (attackCountAttr, attackCountAttr.total > 1),
            (critProbAttr, critProbAttr.total > 0), (critAttackAddPercentAttr, critProbAttr.total > 0),
            (defencePenetration, defencePenetration.total > 0), (armorPenetration, armorPenetration.total > 0),
            (resistancePenetration, resistancePenetration.total > 0),
            (armorIgnore, armorIgnore.value), (shieldIgnore, shieldIgnore.value), (dodgeIgnore, dodgeIgnore.value),
            (shieldAbsorptivityIgnore, shieldAbsorptivityIgnore.value), (armorDeflectionIgnore, armorDeflectionIgnore.value),
        ];
        return string.Join('\n', rows.Where(entry => entry.isShown).Select(entry => entry.row.ToTextString())).Trim();
    }
}
