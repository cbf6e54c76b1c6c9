namespace Game;

/// <summary>Turns a heal into what a hull, a shield or an armour plate regains.</summary>
/// <remarks>What is set with <c>enableExtraMedic</c> is not that the target's own bonuses count, but that they don't.</remarks>
public static class MedicCalc
{
    /// <summary>Told when the battle's constants have loaded; heals depend on none of them.</summary>
    public static void ApplyConfig() { }

    public static int MedicOnUnit(
        Unit unit, Vector3 medicFromPos, MedicInfo info, Unit? caster, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop,
        IMedicSource? medicSource)
    {
        var real = medicHp;
        if (!enableExtraMedic)
            real += Extra(info, medicHp, unit.extraMedicAddBuffed, unit.extraMedicAddPercentBuffed, unit.extraMedicAddDpsBuffed);
        unit.OnMedicBy(caster, medicFromPos, info, crit, medicHp, ref real, medicSource);
        if (showTextPop) BattleNumbericalRecord.CreateMedicUnit(unit, crit, medicHp, medicSource);
        return real;
    }

    public static int MedicOnShield(
        Unit unit, Shield shield, Vector3 medicFromPos, MedicInfo info, Unit? caster, bool crit, int medicHp, bool enableExtraMedic,
        bool showTextPop, IMedicSource? medicSource)
    {
        var real = medicHp;
        if (!enableExtraMedic)
            real += Extra(info, medicHp, shield.extraMedicAddBuffed, shield.extraMedicAddPercentBuffed, shield.extraMedicAddDpsBuffed);
        unit.OnShieldMedicBy(caster, medicFromPos, info, crit, medicHp, ref real, medicSource);
        if (showTextPop) BattleNumbericalRecord.CreateMedicShield(unit, shield, crit, medicHp, medicSource);
        return real;
    }

    public static int MedicOnArmor(
        Unit unit, Armor armor, Vector3 medicFromPos, MedicInfo info, Unit? caster, bool crit, int medicHp, bool enableExtraMedic,
        bool showTextPop, IMedicSource? medicSource)
    {
        var real = medicHp;
        if (!enableExtraMedic)
            real += Extra(info, medicHp, armor.extraMedicAddBuffed, armor.extraMedicAddPercentBuffed, armor.extraMedicAddDpsBuffed);
        unit.OnArmorMedicBy(caster, medicFromPos, info, crit, medicHp, ref real, medicSource);
        if (showTextPop) BattleNumbericalRecord.CreateMedicArmor(unit, armor, crit, medicHp, medicSource);
        return real;
    }

    /// <summary>What a layer adds to heals of its own.</summary>
    private static int Extra(MedicInfo info, int medicHp, int add, float percent, int perSecond) =>
        add + Numbers.Truncate((double)percent * 0.01 * medicHp) + info.DPS2DPH(perSecond);
}
