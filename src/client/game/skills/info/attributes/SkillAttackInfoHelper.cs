/*
 * Collects the attack values of a skill as rows and prints those that count.
 * SkillAttackInfoLoader.CreateAttackInfoHelper first fills attackInfo and the inherited
 * antiListInfo, then calls Load, which reads the rest from the skill's attributes and the part's
 * characteristics. ToText comes last and turns the rows into lines.
 */
namespace Game;

/// <summary>The attack of a skill as attributes, for its texts.</summary>
public sealed class SkillAttackInfoHelper : AttackAttributes
{
    /// <summary>
    /// Filled by the loader and not by Load; ToText takes the damage type from it.
    /// </summary>
    public readonly AttackInfo attackInfo = new();
    public readonly PartAttributeInt attackCountAttr = new PartAttributeSkillAttackCount("attackCount", "firePointCount", "AttackCount", 0);

    public void Load(Part? part, SkillAttr attr, InfoSkill infoSkill)
    {
        aoeRadius = attr.Get("aoeRadius", 0);
        attackMode = infoSkill.info.GetEnum("attackMode", AttackMode.Normal);
        attackAttr.Load_SkillAttr(part, attr);
        attackCountAttr.Load_SkillAttr(part, attr);
        critProbAttr.Load_SkillAttr(part, attr, CharType.SkillCritProbAdd);
        critAttackAddPercentAttr.Load_SkillAttr(part, attr, CharType.SkillCritAttackAddPercent);
        // The default goes on after loading and on both bases, so their difference stays as
        // Load_SkillAttr left it.
        critAttackAddPercentAttr.base_ += AttackCalc.defaultCritAttackAddPercent;
        critAttackAddPercentAttr.base1 += AttackCalc.defaultCritAttackAddPercent;
        armorIgnore.Load_SkillAttr(part, attr, CharType.SkillArmorIgnore);
        shieldIgnore.Load_SkillAttr(part, attr, CharType.SkillShieldIgnore);
        dodgeIgnore.Load_SkillAttr(part, attr, CharType.SkillDodgeIgnore);
        shieldAbsorptivityIgnore.Load_SkillAttr(part, attr, CharType.SkillShieldAbsorptivityIgnore);
        armorDeflectionIgnore.Load_SkillAttr(part, attr, CharType.SkillArmorDeflectionIgnore);
        // Without a part these rows keep the values they were created with.
        if (part != null) LoadChar(part);
    }

    /// <summary>The rows that only characteristics fill.</summary>
    private void LoadChar(Part part)
    {
        // Of the rows loaded here, ToText prints the three penetrations.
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
        // The array order is the line order. An attack count of 1 is left out, and the crit damage
        // row hangs on the crit chance: at chance 0 it is hidden, whatever its own total with the
        // default added. The damage type row always shows.
        return string.Join('\n', rows.Where(entry => entry.isShown).Select(entry => entry.row.ToTextString())).Trim();
    }
}
