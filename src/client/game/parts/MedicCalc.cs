/*
 * Splits healing by what receives it, with one method and one int result each for hull, shield and
 * armour plate. The caller passes in the crit flag and the amount. Caster and medic source may be
 * null, so a heal without a caster has to work.
 */
namespace Game;

/// <summary>Turns a heal into what a hull, a shield or an armour plate regains.</summary>
public static class MedicCalc
{
    public static int MedicOnUnit(
        Unit unit, Vector3 medicFromPos, MedicInfo info, Unit? caster, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop,
        IMedicSource? medicSource) => throw new NotImplementedException();

    public static int MedicOnShield(
        Unit unit, Shield shield, Vector3 medicFromPos, MedicInfo info, Unit? caster, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop,
        IMedicSource? medicSource) => throw new NotImplementedException();

    public static int MedicOnArmor(
        Unit unit, Armor armor, Vector3 medicFromPos, MedicInfo info, Unit? caster, bool crit, int medicHp, bool enableExtraMedic, bool showTextPop,
        IMedicSource? medicSource) => throw new NotImplementedException();
}
