/*
 * Settles a hit on a shield: DamageOnShield tests immunity first, then asks Absorbs, and only then
 * weighs the damage against defence and resistance. Real damage skips these steps and goes
 * straight to the reduction.
 */
namespace Game;

/// <content>Shields: they can turn a hit into hit points of their own.</content>
public static partial class AttackCalc
{
    /// <summary>Below 0 when the shield absorbed the hit and regains that much.</summary>
    public static int DamageOnShield(
        Unit unit, Shield shield, Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage,
        IDamageSource? damageSource)
    {
        if (info.damageType != DamageType.Real)
        {
            var resistance = Left(info.fResistancePenetration, shield.resistanceList.Resistance(info.damageType));
            if (shield.resistanceList.Immune(info.damageType) && ImmuneTest(unit, resistance, target.point))
            {
                BattleNumbericalRecord.CreateDamageShieldImmune(unit, target);
                return 0;
            }
            if (Absorbs(shield, info, out var gain))
            {
                BattleNumbericalRecord.CreateDamageShieldAbsorb(unit, target, gain);
                // A gain of 0 returns 0, the same as an immune hit.
                return -gain;
            }
            var anti = AntiFactor(info, (int)DefenceType.Shield, overflow: false);
            var soaked = Soak(info.hs, Left(info.fDefencePenetration, shield.defenceBuffed), anti, damage, resistance);
            // A hit that is neither immune nor absorbed enters the reduction with at least 1.
            damage = Math.Max(1, Numbers.Truncate(soaked));
        }
        var final = Reduce(unit, info, damage);
        // The unit can change final, so the record and the result come after.
        unit.OnShieldDamageBy(attacker, target, attackFromPos, info, crit, damage, ref final, damageSource);
        BattleNumbericalRecord.CreateDamageShield(unit, target, final, crit, damageSource);
        return final;
    }

    private static bool Absorbs(Shield shield, AttackInfo info, out int gain)
    {
        gain = 0;
        var absorptivity = shield.resistanceList.Absorptivity(info.damageType);
        // Without the first test, absorptivityProbBase would let a shield with absorptivity 0
        // absorb hits.
        if (absorptivity < 1 || info.shieldAbsorptivityIgnore) return false;
        var defence = shield.defenceBuffed;
        var hs = info.hs;
        if (!Roll(AbsorbConfig.GetProb(absorptivity, info.damageType, hs, defence))) return false;
        // The gain follows info.attack, not the damage: defence 100, hs 100, rate 0.5 and attack
        // 200 give 0.5 * 0.5 * 200 = 50.
        var share = (float)defence / (defence + hs) * AbsorbConfig.GetRate(absorptivity, info.damageType, hs, defence);
        gain = Math.Max(0, Numbers.Truncate(share * info.attack));
        return true;
    }
}
