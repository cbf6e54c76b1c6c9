/*
 * Builds the attack values of a skill, for use in play or for its texts. Both ways share Load,
 * which works in layers: the bullet's values, the skill's own parameters over them, then the grown
 * attributes, then the characteristics of the granting part. Later layers overwrite or add to
 * earlier ones, so the order must stay. CreateAttackInfo then sets the source and returns the
 * outcome of GenInfoWithTypeBuffed, while CreateAttackInfoHelper keeps the record inside a helper
 * that also loads its rows.
 */
namespace Game;

/// <summary>Builds the attack record of a skill.</summary>
public static class SkillAttackInfoLoader
{
    /// <summary>
    /// Working list shared by the calls of CreateAttackInfo. Load clears it before use, so nothing
    /// carries over, but two calls mustn't overlap.
    /// </summary>
    private static readonly AntiListInfo _cacheListInfo = new();

    public static AttackInfo LoadAttackInfo(Skill skill) => CreateAttackInfo(skill);

    public static AttackInfo CreateAttackInfo(Skill skill)
    {
        var info = new AttackInfo();
        Load(info, _cacheListInfo, skill.skillInfo, skill.attr, skill.unit, skill.part);
        info.CalcF();
        info.srcSkill = skill;
        info.genericLevel = skill.genericLevel;
        info.srcPart = skill.part;
        // Callers get what this call returns, so the source fields have to be set on info before
        // it.
        return info.GenInfoWithTypeBuffed();
    }

    /// <summary>For the texts of skills.</summary>
    public static SkillAttackInfoHelper CreateAttackInfoHelper(SkillInfo skillInfo, SkillAttr attr, Part? part)
    {
        var helper = new SkillAttackInfoHelper();
        // The helper's own list is used here, not the shared one, because ToText reads it later.
        Load(helper.attackInfo, helper.antiListInfo, skillInfo, attr, SkillInfo.UnitOf(part), part);
        helper.Load(part, attr, skillInfo.infoSkill!);
        helper.attackInfo.CalcF();
        return helper;
    }

    private static void Load(AttackInfo info, AntiListInfo anti, SkillInfo skillInfo, SkillAttr attr, Unit? unit, Part? part)
    {
        LoadBullet(info, attr.info, unit);
        LoadParams(info, attr.info, unit);
        // Real damage pushes out the other flags: Normal combined with Real becomes Real alone.
        // This has to come before LoadBase, which is given the type.
        if (info.damageType.HasFlag(DamageType.Real)) info.damageType = DamageType.Real;
        anti.Clear();
        anti.LoadBase(info.damageType);
        if (part != null) anti.LoadCharSkill(part);
        anti.Apply(info.antiList);
        // _LoadAttr assigns and _LoadChar adds, so swapping them would wipe out what the
        // characteristics gave.
        _LoadAttr(info, attr);
        // What strengthens a base's skill belongs to the skill; the base that casts it has other characteristics.
        if (part != null) _LoadChar(info, skillInfo.partLevel.charList);
    }

    private static void LoadBullet(AttackInfo info, KestXmlParam skill, Unit? unit)
    {
        var name = skill.GetStr("bullet");
        // With no bullet, or one that InfoBullet doesn't know, the record keeps its initial
        // values.
        if (name == "" || InfoBullet.Get(name) is not { param: var bullet }) return;
        info.aoeEffect = bullet.GetStr("aoeEffect");
        info.hitEffect = bullet.GetStr("hitEffect");
        info.damageType = bullet.GetEnumCombin("damageType", DamageType.Normal);
        info.missileType = bullet.GetEnum("missileType", info.missileType);
        info.damageMode = bullet.GetEnum("damageMode", info.damageMode);
        info.isMissile = name.StartsWith("Missile", StringComparison.Ordinal) || bullet.GetBool("isMissile");
        (info.bulletSpeed, info.bulletRotateSpeed) = (bullet.GetFloat("speed"), bullet.GetFloat("rotateSpeed"));
        info.bulletDistance = GlobalCore.GetAttackDistance(bullet.GetFloat("distance"), bullet.GetInt("distance2Flag"), unit);
    }

    /// <summary>What the skill says itself has the last word.</summary>
    private static void LoadParams(AttackInfo info, KestXmlParam skill, Unit? unit)
    {
        // A skill that names a bullet leaves the effects and damage mode to it. The two effect
        // reads have no fallback, so without this test they would replace the bullet's effects
        // even where the skill gives none.
        if (skill.GetStr("bullet") == "")
        {
            info.hitEffect = skill.GetStr("hitEffect");
            info.aoeEffect = skill.GetStr("aoeEffect");
            info.damageMode = skill.GetEnum("damageMode", info.damageMode);
        }
        // These reads fall back on what the record already holds: a bullet speed of 30 stays
        // unless the skill gives its own.
        info.missileType = skill.GetEnum("missileType", info.missileType);
        info.ignoreUnitType = skill.GetEnumCombin("ignoreUnitType", info.ignoreUnitType);
        info.damageType = skill.GetEnumCombin("damageType", info.damageType);
        info.bulletSpeed = skill.GetFloat("bulletSpeed", info.bulletSpeed);
        info.bulletRotateSpeed = skill.GetFloat("bulletRotateSpeed", info.bulletRotateSpeed);
        // A distance taken over from the bullet has already been through GetAttackDistance once
        // and goes through it again here, with the skill's own flag.
        info.bulletDistance = GlobalCore.GetAttackDistance(
            skill.GetFloat("bulletDistance", info.bulletDistance), skill.GetInt("bulletDistance2Flag"), unit);
        info.dsc = skill.GetFloat("dsc", info.dsc);
        info.hsType = skill.GetEnum("hsType", info.hsType);
    }

    private static void _LoadAttr(AttackInfo info, SkillAttr attr)
    {
        // A missing attribute counts as 0 and fractions are cut: 12.9 gives 12.
        int Whole(string name) => Numbers.Truncate(attr.Get(name, 0));
        info.attack = Whole("attack");
        info.critProb = Whole("critProb");
        info.critAttackAddPercent = Whole("critAttackAddPercent");
        info.defencePenetration = Whole("defencePenetration");
        info.armorPenetration = Whole("armorPenetration");
        info.resistancePenetration = Whole("resistancePenetration");
        info.aoeRadius = attr.Get("aoeRadius", 0);
        info.hitStrengthAddPercent = attr.Get("hitStrengthAddPercent", 0);
        info.armorDestroyAddPercent = attr.Get("armorDestroyAddPercent", 0);
        // An ignore flag needs a whole 1: 0.9 is cut to 0 and leaves it false.
        info.armorIgnore = Whole("armorIgnore") > 0;
        info.shieldIgnore = Whole("shieldIgnore") > 0;
        info.dodgeIgnore = Whole("dodgeIgnore") > 0;
        info.shieldAbsorptivityIgnore = Whole("shieldAbsorptivityIgnore") > 0;
        info.armorDeflectionIgnore = Whole("armorDeflectionIgnore") > 0;
    }

    private static void _LoadChar(AttackInfo info, CharacteristicsList chars)
    {
        info.critProb += chars.GetCharGainInt(CharType.SkillCritProbAdd);
        // The default crit bonus enters here, so a record loaded without a part doesn't contain
        // it.
        info.critAttackAddPercent += chars.GetCharGainFloat(CharType.SkillCritAttackAddPercent) + AttackCalc.defaultCritAttackAddPercent;
        info.defencePenetration += chars.GetCharGainInt(CharType.SkillDefencePenetrate);
        info.armorPenetration += chars.GetCharGainInt(CharType.SkillArmorPenetrate);
        info.resistancePenetration += chars.GetCharGainInt(CharType.SkillResistancePenetrate);
        info.hitStrengthAddPercent += chars.GetCharGainFloat(CharType.SkillHitStrengthAddPercent);
        info.armorDestroyAddPercent += chars.GetCharGainFloat(CharType.SkillArmorDestroyAddPercent);
        // Characteristics can turn these flags on but never off, so a flag set by the skill's
        // attribute stays.
        info.armorIgnore |= chars.GetCharBool(CharType.SkillArmorIgnore);
        info.shieldIgnore |= chars.GetCharBool(CharType.SkillShieldIgnore);
        info.dodgeIgnore |= chars.GetCharBool(CharType.SkillDodgeIgnore);
        info.shieldAbsorptivityIgnore |= chars.GetCharBool(CharType.SkillShieldAbsorptivityIgnore);
        info.armorDeflectionIgnore |= chars.GetCharBool(CharType.SkillArmorDeflectionIgnore);
    }
}
