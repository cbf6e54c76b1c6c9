/*
 * Draws damage, heals and status words as floating text for a unit, through BattleTextPopManager.
 * The amount methods choose a draw method and the source's colour for the layer concerned and hand
 * both to ShowNumber, which drops amounts below 1. The word methods go through ShowGood, which
 * draws at the hit point, or ShowBad, which draws at the unit's position. Nothing is stored here
 * and no unit is changed, but the heal methods read the layer's current points at the moment they
 * are called.
 */
namespace Game;

/// <summary>Turns what happens to units into floating numbers and words.</summary>
public static class BattleNumbericalRecord
{
    /// <summary>Heals and control effects stand a little further out than hits.</summary>
    private const float farther = 1.5f;

    /// <summary>
    /// The shape shared by the BattleTextPopManager methods that are passed to ShowNumber as method
    /// groups; if their parameters change, this must change with them.
    /// </summary>
    private delegate void DrawNumber(int number, int playerId, Vector3 p, bool crit, float referenceSize);

    /// <summary>Takes note of an event that shows no text; the game keeps no such notes.</summary>
    public static void Msg(AttackInfo info, TargetPick target, Unit fromUnit, IDamageSource? source, BattleNumericalRecordType type,
        params object[] p)
    { }

    /// <summary>
    /// A null source gives a null colour index, which makes ShowNumber fall back on the draw method
    /// named first.
    /// </summary>
    public static void CreateDamageUnit(Unit unit, TargetPick target, int damage, bool crit, IDamageSource? source) =>
        ShowNumber(BattleTextPopManager.DrawDamageUnit, source?.tipsColorIndexOnUnit, unit, damage, target.point, crit);

    public static void CreateDamageShield(Unit unit, TargetPick target, int damage, bool crit, IDamageSource? source) =>
        ShowNumber(BattleTextPopManager.DrawDamageShield, source?.tipsColorIndexOnShield, unit, damage, target.point, crit);

    public static void CreateDamageArmor(Unit unit, TargetPick target, int damage, bool crit, IDamageSource? source) =>
        ShowNumber(BattleTextPopManager.DrawDamageArmor, source?.tipsColorIndexOnArmor, unit, damage, target.point, crit);

    /// <summary>Heals show no more than there was room for.</summary>
    public static void CreateMedicUnit(Unit unit, bool crit, int medicHp, IMedicSource? source)
    {
        // With hp 100, curHp 90 and a heal of 30 this gives 10; at full hp it gives 0 and nothing
        // is drawn. The call must come before curHp is raised, or the room comes out too small.
        var shown = Math.Min(medicHp, unit.hp - unit.curHp);
        ShowNumber(BattleTextPopManager.DrawAddHp, source?.tipsColorIndexOnUnit, unit, shown, unit.position, crit, farther);
    }

    public static void CreateMedicShield(Unit unit, Shield shield, bool crit, int medicHp, IMedicSource? source)
    {
        var shown = Math.Min(medicHp, shield.hp - shield.curHp);
        ShowNumber(BattleTextPopManager.DrawAddShield, source?.tipsColorIndexOnShield, unit, shown, unit.position, crit, farther);
    }

    public static void CreateMedicArmor(Unit unit, Armor armor, bool crit, int medicHp, IMedicSource? source)
    {
        // Room is counted for this plate alone, so a heal spread over several plates needs a call
        // for each.
        var shown = Math.Min(medicHp, armor.armorHp - armor.curArmorHp);
        ShowNumber(BattleTextPopManager.DrawAddArmor, source?.tipsColorIndexOnArmor, unit, shown, unit.position, crit, farther);
    }

    /// <summary>In the colour that the source names, if there is one.</summary>
    private static void ShowNumber(DrawNumber draw, int? colorIndex, Unit unit, int number, Vector3 at, bool crit, float size = 1)
    {
        if (number < 1) return;
        // An index of 0 still counts as a colour; only null leads to the layer's own draw method.
        // The size scales the unit's radius: a boundRadius of 2 gives 2 for hits and 3 for heals.
        if (colorIndex is { } index) BattleTextPopManager.Draw(number, index, unit.playerId, at, crit, unit.boundRadius * size);
        else draw(number, unit.playerId, at, crit, unit.boundRadius * size);
    }

    public static void CreateDamageUnitImmune(Unit unit, TargetPick target) => ShowGood(unit, target, "Immune");
    public static void CreateDamageUnitResist(Unit unit, TargetPick target) => ShowGood(unit, target, "Resist");
    public static void CreateDamageShieldImmune(Unit unit, TargetPick target) => ShowGood(unit, target, "Immune");
    public static void CreateDamageArmorImmune(Unit unit, TargetPick target) => ShowGood(unit, target, "Immune");
    public static void CreateDamageArmorDeflect(Unit unit, TargetPick target) => ShowGood(unit, target, "ArmorDeflect");
    public static void CreateDamageArmorBlock(Unit unit, TargetPick target) => ShowGood(unit, target, "ArmorBlock", size: farther);

    /// <summary>
    /// A gain of 25 follows the word with a plus sign; at 0 or below the word stands alone.
    /// </summary>
    public static void CreateDamageShieldAbsorb(Unit unit, TargetPick target, int gain) =>
        ShowGood(unit, target, "ShieldAbsorb", gain > 0 ? "+" + BattleTextPopManager.GetNumberString(gain) : "");

    private static void ShowGood(Unit unit, TargetPick target, string key, string amount = "", float size = 1)
    {
        // Only the key is looked up; the amount is appended as it comes, so it must bring its own
        // sign.
        var text = KestLocalization.GetScene(key) + amount;
        BattleTextPopManager.DrawGoodState(text, unit.playerId, target.point, crit: false, unit.boundRadius * size);
    }

    public static void CreateForbidSkill(Unit unit) => ShowBad(unit, "ForbidSkill");
    public static void CreateForbidMove(Unit unit) => ShowBad(unit, "ForbidMove");
    public static void CreateForbidMedic(Unit unit) => ShowBad(unit, "ForbidMedic");
    public static void CreateForbidWeapon(Unit unit) => ShowBad(unit, "ForbidWeapon");
    public static void CreateDispelBuff(Unit unit) => ShowBad(unit, "DispelBuff");

    /// <summary>
    /// No hit point is passed for these, so the word stands at the unit itself, at the farther
    /// size.
    /// </summary>
    private static void ShowBad(Unit unit, string key) =>
        BattleTextPopManager.DrawBadState(KestLocalization.GetScene(key), unit.playerId, unit.position, false, unit.boundRadius * farther);
}

/// <summary>What a hit, a heal or a skill has done to a unit.</summary>
public enum BattleNumericalRecordType
{
    DamageArmor, DamageUnit, DamageShield, MedicArmor, MedicUnit, MedicShield, BuffAdd, BuffCancel, BuffDispel, SkillCast,
    ForbidSkill, ForbidWeapon, ForbidMove, ForbidMedic,
}
