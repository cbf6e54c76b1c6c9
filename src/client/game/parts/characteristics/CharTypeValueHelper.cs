/*
 * Sorts characteristic types into whole numbers, decimals and mere presence, and rounds and prints
 * values to match. Format, IsNumber and Factor all go through KindOf, so a type's kind is settled
 * in that one switch. A Characteristic brings its current value from its provider, while the
 * overload with a bare value serves numbers that belong to no Characteristic.
 */
using static Game.CharType;

namespace Game;

/// <summary>How the values of the characteristic types are rounded and printed.</summary>
public static class CharTypeValueHelper
{
    /// <summary>
    /// A Bool type takes the whole-number path too; callers that don't want a number printed for it
    /// can ask IsNumber first.
    /// </summary>
    public static string Format(Characteristic c) =>
        KindOf(c.type) == CharValueType.Float ? AttributeValueFmt.Float(c.valueFloat) : Numbers.Text(c.valueInt);

    /// <summary>
    /// Whole-number types are cut, not rounded, which agrees with valueInt.
    /// </summary>
    public static string Format(CharType type, float value) =>
        KindOf(type) == CharValueType.Float ? AttributeValueFmt.Float(value) : Numbers.Text(Numbers.Truncate(value));

    /// <summary>False for what is only there or not.</summary>
    public static bool IsNumber(Characteristic c) => KindOf(c.type) != CharValueType.Bool;

    /// <summary>
    /// Growth by level counts here just when stars multiply it: a level gain of 2 with a
    /// starLevelFactor of 0 and no star gain gives false. What is unlocked by stars has
    /// disableStarUp set and gives false even if it grows with the level.
    /// </summary>
    public static bool HasLevelOrStarUp(Characteristic c) =>
        IsNumber(c) && !c.disableStarUp && (c is { valueLevelUpAdd: > 0, starLevelFactor: > 0 } || c.valueStarUpAdd > 0);

    /// <summary>
    /// Types other than Float are rounded to a whole number here, whereas Format cuts them.
    /// </summary>
    public static float Factor(CharType type, float value, float factor) =>
        KindOf(type) == CharValueType.Float ? AttributeValueFmt.F(value * factor) : Numbers.Round(value * factor, 0);

    /// <summary>
    /// What isn't listed is Float, so a new whole-number or presence type must be added here or it
    /// prints as a decimal. The ranges go by enum order: a member put inside one takes on its kind.
    /// </summary>
    private static CharValueType KindOf(CharType type) => type switch
    {
        (>= ImmuneKinetic and <= ResistAll) or (>= ShieldImmuneKinetic and <= ShieldImmuneQuantum)
            or (>= ArmorImmuneKinetic and <= ArmorImmuneQuantum)
            or WeaponArmorIgnore or WeaponShieldIgnore or WeaponShieldAbsorptivityIgnore or WeaponArmorDeflectionIgnore
            or WeaponEnergyShieldAbsorptivityIgnore
            or SkillArmorIgnore or SkillShieldIgnore or SkillShieldAbsorptivityIgnore or SkillArmorDeflectionIgnore => CharValueType.Bool,

        HpAdd or DefenceAdd or MoveSpeedAdd or PowerSupplyAdd or (>= ResistanceKinetic and <= ResistanceAll)
            or UnitExtraMedisAddDPS or UnitExtraMedicAdd => CharValueType.Int,

        WeaponAttackAdd or WeaponHeavyAttackAdd or WeaponLightAttackAdd or WeaponAttackCountAdd or WeaponArmorPenetrate
            or WeaponDefencePenetrate or WeaponResistancePenetrate or WeaponCritProbAdd or WeaponBackHitCrit => CharValueType.Int,

        ShieldHpAdd or ShieldDefenceAdd or (>= ShieldResistanceKinetic and <= ShieldAbsorptivityAll)
            or ShieldExtraMedicAddDps or ShieldExtraMedicAdd => CharValueType.Int,

        ArmorAdd or ArmorHpAdd or (>= ArmorRpsAddMaxPercent and <= ArmorResistanceAll)
            or (>= ArmorDeflectionKinetic and <= ArmorDeflectionAll)
            or ArmorExtraMedicAddDps or ArmorExtraMedicAdd => CharValueType.Int,

        (>= SkillLevelAdd and <= SkillAttackEffectLevelAdd) or SkillTargetLevelAdd or SkillTargetAttrSpecialUp or SkillAttackCountAdd
            or SkillArmorPenetrate or SkillDefencePenetrate or SkillResistancePenetrate or SkillCritProbAdd or SkillBackHitCrit
            or SkillMedicAllMedicAddDps or SkillMedicAllMedicAdd or SkillMedicUnitMedicAddDps or SkillMedicUnitMedicAdd
            or SkillMedicShieldMedicAddDps or SkillMedicShieldMedicAdd or SkillMedicArmorMedicAddDps or SkillMedicArmorMedicAdd =>
                CharValueType.Int,

        CommonLevelAdd or C4UCreateSkillLevelAdd or C4UCreateCommonLevelAdd or C4UAllSkillLevelAdd or C4UAllCommonLevelAdd =>
            CharValueType.Int,

        _ => CharValueType.Float,
    };
}

/// <summary>How the value of a characteristic is rounded and printed.</summary>
public enum CharValueType
{
    /// <summary>
    /// Bool marks types for which being in the list is what counts, as GetCharBool reads them.
    /// </summary>
    Int, Float, Bool,
}
