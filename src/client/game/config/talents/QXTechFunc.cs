/*
 * Maps techs to the characteristics they grant and the hull classes that receive them, and turns a
 * learnt level into entries in a player's global lists. Init has to fill func before
 * RunTechCharFunc can find a grant; QXTalentTechDefine.Init calls it once its table is in place.
 * The kinds of characteristic and their receivers are fixed here, while the numbers come from the
 * tech's table entry.
 */
using static Game.CharType;
using static Game.QXTalentTechType;

namespace Game;

/// <summary>Turns learnt techs into characteristics of the player's units.</summary>
public static class QXTechFunc
{
    /// <summary>
    /// Leaves out Mini, Shield and Armor, so a grant to allHulls adds nothing to the lists of those
    /// classes.
    /// </summary>
    private static readonly DefenceType[] allHulls =
        [DefenceType.Light, DefenceType.Middle, DefenceType.Heavy, DefenceType.Super, DefenceType.Building];

    public static Dictionary<QXTalentTechType, QXTalentTechFuncDefine> func { get; } = [];

    public static void Init()
    {
        // Grant uses Add, which throws on a key that is already there, so a second Init would fail
        // without this.
        func.Clear();
        Grant([DefenceType.Light], LightAttackAdd, WeaponAttackAddPercent);
        Grant([DefenceType.Light], LightHpAdd, ResistanceAll);
        Grant([DefenceType.Light], LightSpeedUp, MoveSpeedAdd, WeaponRateAddPercent);
        Grant([DefenceType.Light], LightDodge, Dodge);
        Grant([DefenceType.Middle], MiddleAttackAdd, WeaponAttackAddPercent);
        Grant([DefenceType.Middle], MiddleHpAdd, HpRpsAddMaxPercent);
        Grant([DefenceType.Middle], MiddleDefencePenetrate, WeaponDefencePenetrate, WeaponArmorPenetrate);
        Grant([DefenceType.Middle], MiddleCrit, WeaponCritProbAdd, WeaponCritAttackAddPercent);
        Grant([DefenceType.Heavy], HeavyAttackAdd, WeaponAttackAddPercent);
        Grant([DefenceType.Heavy], HeavyHpAdd, HpAddPercent);
        Grant([DefenceType.Heavy], HeavyHP, HpAddPercent, DefenceAddPercent);
        Grant([DefenceType.Heavy], HeavyShield, ShieldHpAddPercent, ShieldDefenceAddPercent);
        Grant(allHulls, CommonBasePowerUp, WeaponAttackAddPercent, MoveSpeedAddPercent);
        Grant(allHulls, CommonBuildPointRecoverAdd, HpAddPercent, DefenceAddPercent);
        Grant(allHulls, CommonSkillPointRecoverAdd, ResistanceAll);
        Grant(allHulls, CommonBuildPointInit, HpRpsAddMaxPercent);
        Grant([DefenceType.Light], CommonReinforceLight, WeaponDefencePenetrate, WeaponArmorPenetrate, WeaponResistancePenetrate);
        Grant([DefenceType.Heavy], CommonReinforceHeavy, ShieldResistanceAll, ResistanceAll);
    }

    public static void RunTechCharFunc(InfoTalentTech tech, int techLevel, PlayerGlobalChars chars)
    {
        // A tech without a grant adds no characteristic; CommonReinforceMiddle, for one, works
        // only through a skill in QXTechSkillFunc.
        if (!func.TryGetValue(tech.type, out var grant)) return;
        // The place of a characteristic in its Grant call picks its value: the first takes value,
        // the second value2, the third value3. A grant can thus hold three at most; a fourth would
        // index past the span and throw.
        ReadOnlySpan<float> values = [tech.value, tech.value2, tech.value3];
        ReadOnlySpan<float> levelUpAdds = [tech.valueLevelUpAdd, tech.value2LevelUpAdd, tech.value3LevelUpAdd];
        for (var i = 0; i < grant.chars.Length; i++)
        {
            // Both numbers grow in step with the tech level: a value of 2 with a level-up gain of
            // 0.5 gives 6 and 1.5 at tech level 3.
            var characteristic = new Characteristic(
                TalentTechCharProvider.inst, grant.chars[i], values[i] * techLevel, levelUpAdds[i] * techLevel, 0, 1, CharScope.Global,
                TalentTechCharProvider.Remark(), -1, "", false);
            // Adds without looking for an earlier entry, so running the same tech twice on the
            // same lists counts it twice. A grant to allHulls adds five entries for each
            // characteristic.
            foreach (var list in Receivers(grant, chars)) list.Add(characteristic);
        }
    }

    private static void Grant(DefenceType[] receivers, QXTalentTechType tech, params CharType[] chars) =>
        func.Add(tech, new QXTalentTechFuncDefine(chars, receivers, [], QXTalentTechFuncTarget.DefenceType));

    private static IEnumerable<List<Characteristic>> Receivers(QXTalentTechFuncDefine grant, PlayerGlobalChars chars) =>
        grant.target == QXTalentTechFuncTarget.DefenceType
            ? grant.defenceType.Select(chars.GetDefenceTypeChars)
            : grant.name.Select(chars.GetOrCreateNameMatchChars);
}

/// <summary>Which characteristics a tech grants, and to whom.</summary>
public sealed record QXTalentTechFuncDefine(CharType[] chars, DefenceType[] defenceType, string[] name, QXTalentTechFuncTarget target);
