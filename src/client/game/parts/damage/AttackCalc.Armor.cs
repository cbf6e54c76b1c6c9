/*
 * Splits a hit on armour into what the plate takes and what passes on to the hull. DamageOnArmor
 * gets the plate's present strength from StrengthOf, then sends Real damage through PierceReal and
 * other hits through Pierce, unless they ignore armour. Pierce tests immunity, deflection,
 * piercing and blocking in that order. Only the plate's share is then reduced and handed to the
 * unit.
 */
namespace Game;

/// <content>Armour plates: strong hits pierce them, weak ones can bounce off.</content>
public static partial class AttackCalc
{
    /// <summary>The entry of armour among the target classes; those before it are defence types.</summary>
    private const int armorClass = 7;

    /// <summary>Returns what passes on to the hull.</summary>
    public static int DamageOnArmor(
        Unit unit, Armor armor, Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit,
        int damage, bool overflow, out int realDamageToArmor, IDamageSource? damageSource)
    {
        // Stays 0 when the armour is ignored or the hit is immune, deflected or blocked.
        realDamageToArmor = 0;
        var deflection = armor.resistanceList.Deflection(info.damageType);
        var strength = StrengthOf(armor, info, deflection, overflow);
        int toArmor, pass;
        if (info.damageType == DamageType.Real) (toArmor, pass) = PierceReal(info, damage, strength, deflection);
        else if (info.armorIgnore) return damage;
        else if (!Pierce(unit, armor, target, info, damage, overflow, strength, deflection, out toArmor, out pass)) return 0;
        var final = Reduce(unit, info, toArmor);
        // The unit can change final through the ref, so the out value and the record are taken
        // after this call.
        unit.OnArmorDamageBy(attacker, target, attackFromPos, info, crit, toArmor, ref final, damageSource);
        realDamageToArmor = final;
        BattleNumbericalRecord.CreateDamageArmor(unit, target, final, crit, damageSource);
        return pass;
    }

    /// <summary>A worn plate keeps only a part of its armour.</summary>
    private static int StrengthOf(Armor armor, AttackInfo info, int deflection, bool overflow)
    {
        // With overflow set, penetration doesn't count.
        var left = overflow ? armor.armorBuffed : (1 - info.fArmorPenetration) * armor.armorBuffed;
        var kept = DeflectConfig.GetRealDefenceRate(deflection, info.damageType);
        // The kept share counts in full and the rest shrinks with the plate's hit points: left
        // 100, kept 0.5 and half the hit points give 100 * (0.5 + 0.5 * 0.5) = 75.
        return Numbers.Truncate(left * (kept + (1 - kept) * armor.curArmorHp / armor.armorHp));
    }

    private static (int toArmor, int pass) PierceReal(AttackInfo info, int damage, int strength, int deflection)
    {
        var kept = DeflectConfig.GetHullDamageTransmittanceReduce(deflection, info.damageType);
        // With hs 200, strength 50, damage 100 and kept 0, 75 passes; the plate's own share isn't
        // lowered by that.
        var pass = info.hs > strength ? Numbers.Truncate((1 - kept) * (1 - (float)strength / info.hs) * damage) : 0;
        return (Numbers.Truncate(DestroyFactor(info) * damage), pass);
    }

    /// <summary>False when the plate takes nothing at all.</summary>
    private static bool Pierce(
        Unit unit, Armor armor, TargetPick target, AttackInfo info, int damage, bool overflow, int strength, int deflection,
        out int toArmor, out int pass)
    {
        (toArmor, pass) = (0, 0);
        var type = info.damageType;
        var resistance = Left(info.fResistancePenetration, armor.resistanceList.Resistance(type));
        if (armor.resistanceList.Immune(type) && ImmuneTest(unit, resistance, target.point))
        {
            BattleNumbericalRecord.CreateDamageArmorImmune(unit, target);
            return false;
        }
        var canBounce = !info.armorDeflectionIgnore;
        // Deflection below 1 has to be ruled out here, as deflectionProbBase would still give it a
        // chance.
        if (canBounce && deflection >= 1 && Roll(DeflectConfig.GetProbDeflect(deflection, type, info.hs, armor.armorBuffed)))
        {
            BattleNumbericalRecord.CreateDamageArmorDeflect(unit, target);
            return false;
        }
        var anti = AntiFactor(info, armorClass, overflow);
        var piercing = Numbers.Truncate(anti * info.hs * ResistanceFactor(resistance));
        var soaked = Soak(info.hs, strength, anti, damage, resistance);
        toArmor = Numbers.Truncate(DestroyFactor(info) * soaked);
        if (piercing > strength)
        {
            var kept = DeflectConfig.GetHullDamageTransmittanceReduce(deflection, type);
            // Piercing 200 against strength 100 with kept 0 passes half of soaked.
            pass = Numbers.Truncate(soaked * ((1 - (float)strength / piercing) * (1 - kept)));
            return true;
        }
        // Only hits that failed to pierce get here. On a block, toArmor is already set, but the
        // caller returns before using it.
        if (canBounce && EngineRandom.Range(0f, 100f) < DeflectConfig.GetProbBlock(deflection, type))
        {
            BattleNumbericalRecord.CreateDamageArmorBlock(unit, target);
            return false;
        }
        toArmor = Math.Max(1, toArmor);
        return true;
    }

    private static float DestroyFactor(AttackInfo info) => 1 + info.armorDestroyAddPercent * 0.01f;
}
