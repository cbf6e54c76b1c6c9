/*
 * Works out how much of a hit the shield, the armour plate and the hull take, and keeps the tuning
 * values behind those formulas. DamageOnShield, DamageOnArmor and DamageOnUnit follow a similar
 * path: immunity and chance rolls come first, then defence and resistance soak the damage, Reduce
 * applies the unit's percentages, and a hook on the unit may change the result before it is
 * recorded. Damage of type Real skips the rolls and the soaking. The penetration fractions and hs
 * of the AttackInfo must be computed by its CalcF beforehand. The static values are shared by all
 * attacks until ApplyConfig replaces them.
 */
namespace Game;

/// <summary>Turns the damage of a hit into what a hull, a shield or an armour plate takes.</summary>
public static class AttackCalc
{
    public static int resistanceFactor = 100;
    /// <summary>
    /// Read by AttackInfo.GetAttackDamage. At 200, a resistance of 200 without penetration halves
    /// the chance of a critical hit.
    /// </summary>
    public static int resistanceCritFactor = 200;
    public static float dodgeMaxLimit = 80;
    public static float critProbMaxLimit = 90;
    /// <summary>
    /// Up to this bonus resistance does not weaken a critical hit. With half the resistance factor
    /// left, a bonus of 150 becomes 100 + 0.5 * 50 = 125 percent.
    /// </summary>
    public static float defaultCritAttackAddPercent = 100;
    /// <summary>
    /// AttackInfo.CalcF indexes this by the number of hsType or, when that is _None, of
    /// attackModeDesc, so the order of entries must match both enums. The reference is readonly,
    /// but ApplyConfig overwrites the entries.
    /// </summary>
    public static readonly float[] hitStrengthCoefficient = [1, 2, 1.5f, 1, 1.5f, 1];
    public static int critProbFactor = 100;
    /// <summary>
    /// A penetration rating equal to this gives a fraction of 0.5, and three times as much gives
    /// 0.75.
    /// </summary>
    public static int penetrationFactor = 100;

    /// <summary>From this chance in percent on nothing is rolled.</summary>
    internal const float certain = 99.999f;

    /// <summary>The entry of armour among the target classes; those before it are defence types.</summary>
    private const int armorClass = 7;

    /// <summary>
    /// Without dodge no random number is drawn. A dodge of 20 at a level factor of 1 gives 20
    /// percent, or 18 against an explosive hit at the starting scale of 0.9.
    /// </summary>
    public static bool DodgeTest(Unit unit, AttackInfo info, TargetPick target, float levelFactor) =>
        unit.dodgeBuffed > 0 && Roll(unit.dodgeBuffed * levelFactor * DodgeConfig.Get(info.damageType));

    /// <summary>Whether a resistance is high enough for an immunity to hold; who is hit, and where, makes no difference.</summary>
    public static bool ImmuneTest(Unit unit, int resistance, Vector3 attackOnPos) => resistance >= ImmuneConfig.condition;

    /// <summary>0 when the hull is immune or resists.</summary>
    public static int DamageOnUnit(
        Unit unit, Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow,
        IDamageSource? damageSource)
    {
        // Soaking rewrites damage through the ref. When it reports false, neither the hook nor the
        // ordinary damage record below is reached.
        if (info.damageType != DamageType.Real && !SoakByHull(unit, target, info, overflow, ref damage)) return 0;
        var final = Reduce(unit, info, damage);
        // The hook sees the soaked damage and may change final through the ref, so the record and
        // the return value have to come after it.
        unit.OnDamageBy(attacker, target, attackFromPos, info, crit, damage, ref final, damageSource);
        BattleNumbericalRecord.CreateDamageUnit(unit, target, final, crit, damageSource);
        return final;
    }

    private static bool SoakByHull(Unit unit, TargetPick target, AttackInfo info, bool overflow, ref int damage)
    {
        var type = info.damageType;
        var resistances = unit.resistanceList;
        var defence = unit.defenceBuffed;
        // The resistance left after penetration serves the immunity test, the resist chance and
        // the soaking alike. A rating of 50 at a penetration of 0.5 becomes 25, which is below the
        // starting immunity condition of 40.
        var resistance = Left(info.fResistancePenetration, resistances.Resistance(type));
        if (resistances.Immune(type) && ImmuneTest(unit, resistance, target.point))
        {
            BattleNumbericalRecord.CreateDamageUnitImmune(unit, target);
            return false;
        }
        // The chance is taken from the full defence; penetration of defence counts for the soaking
        // below.
        if (resistances.Resist(type) && Roll(ResistConfig.GetProb(resistance, type, info.hs, defence)))
        {
            BattleNumbericalRecord.CreateDamageUnitResist(unit, target);
            return false;
        }
        var anti = AntiFactor(info, (int)unit.defenceType, overflow);
        // Defence penetration is spent on the first layer, so damage that overflowed from an
        // earlier one meets the full defence. With hs 100, defence 100, an anti factor of 1 and no
        // resistance, 200 damage becomes 100.
        var soaked = Soak(info.hs, overflow ? defence : Left(info.fDefencePenetration, defence), anti, damage, resistance);
        // A hit that was neither immune nor resisted counts for at least 1 here. Reduce runs later
        // and can still lower that.
        damage = Math.Max(1, Numbers.Truncate(soaked));
        return true;
    }

    /// <summary>Whether something happens that has a chance in percent.</summary>
    private static bool Roll(float chance) => chance >= certain || EngineRandom.Range(0f, 100f) < chance;

    /// <summary>What a penetrating attack leaves of a rating.</summary>
    private static int Left(float penetration, int rating) => Numbers.Truncate((1 - penetration) * rating);

    /// <summary>Bonuses against a class count for the first layer alone, losses for every one.</summary>
    private static float AntiFactor(AttackInfo info, int targetClass, bool overflow)
    {
        // The entry is a percentage. 50 gives a factor of 1.5, or 1 on overflow, while -30 gives
        // 0.7 in both cases.
        var anti = info.antiList[targetClass];
        return anti > 0 && overflow ? 1 : (anti + 100) * 0.01f;
    }

    /// <summary>The damage that defence and resistance let through.</summary>
    private static float Soak(int hs, int defence, float antiFactor, int damage, int resistance) =>
        (float)hs / (defence + hs) * (antiFactor * damage * ResistanceFactor(resistance));

    /// <summary>
    /// Resistance has diminishing returns: at a factor of 100, a resistance of 0 lets everything
    /// through, 100 a half and 300 a quarter. The cast prevents an integer division, which would
    /// give 0 for any positive resistance.
    /// </summary>
    private static float ResistanceFactor(int resistance) => (float)resistanceFactor / (resistanceFactor + resistance);

    private static int Reduce(Unit unit, AttackInfo info, int damage)
    {
        // The two percentages add up before they are applied, so 25 and 25 make 50. A sum of 0 or
        // less leaves the damage as it is and does not raise it.
        var percent = unit.damageReducePercentBuffed;
        if (info.damageType == DamageType.Real) percent += unit.realDamageReducePercentBuffed;
        return percent > 0 ? Numbers.Truncate((1 - percent / 100) * damage) : damage;
    }

    /// <summary>Returns what passes on to the hull.</summary>
    public static int DamageOnArmor(
        Unit unit, Armor armor, Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit,
        int damage, bool overflow, out int realDamageToArmor, IDamageSource? damageSource)
    {
        // Stays 0 on the early returns, when the plate is ignored, immune, deflects or blocks.
        realDamageToArmor = 0;
        var deflection = armor.resistanceList.Deflection(info.damageType);
        var strength = StrengthOf(armor, info, deflection, overflow);
        int toArmor, pass;
        // Real damage is handled before armorIgnore is looked at, so it wears the plate even with
        // that flag set. Other damage with the flag passes on whole, without wear, hook or record.
        if (info.damageType == DamageType.Real) (toArmor, pass) = PierceReal(info, damage, strength, deflection);
        else if (info.armorIgnore) return damage;
        else if (!Pierce(unit, armor, target, info, damage, overflow, strength, deflection, out toArmor, out pass)) return 0;
        // The unit's reduction is applied to the plate's part alone. The part that passes on is
        // returned unreduced, because DamageOnUnit reduces it for the hull.
        var final = Reduce(unit, info, toArmor);
        unit.OnArmorDamageBy(attacker, target, attackFromPos, info, crit, toArmor, ref final, damageSource);
        realDamageToArmor = final;
        BattleNumbericalRecord.CreateDamageArmor(unit, target, final, crit, damageSource);
        return pass;
    }

    /// <summary>A worn plate keeps only a part of its armour.</summary>
    private static int StrengthOf(Armor armor, AttackInfo info, int deflection, bool overflow)
    {
        var left = overflow ? armor.armorBuffed : (1 - info.fArmorPenetration) * armor.armorBuffed;
        var kept = DeflectConfig.GetRealDefenceRate(deflection, info.damageType);
        // An armour of 200 with a kept share of 0.4 has a strength of about 140 at half its hit
        // points and about 80 at none. Since kept is a float, the ratio of hit points is not cut
        // off by integer division.
        return Numbers.Truncate(left * (kept + (1 - kept) * armor.curArmorHp / armor.armorHp));
    }

    private static (int toArmor, int pass) PierceReal(AttackInfo info, int damage, int strength, int deflection)
    {
        var kept = DeflectConfig.GetHullDamageTransmittanceReduce(deflection, info.damageType);
        // Real damage passes only when hs exceeds the strength. With hs 200, strength 100 and
        // nothing kept back, half the damage goes on; with equal values none does.
        var pass = info.hs > strength ? Numbers.Truncate((1 - kept) * (1 - (float)strength / info.hs) * damage) : 0;
        // What passes is not taken off the plate's share. In the case of half passing, 100 damage
        // costs the plate 100, before any destroy bonus, and sends another 50 to the hull.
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
        // This flag switches off both the deflection here and the block further down.
        var canBounce = !info.armorDeflectionIgnore;
        // The check for deflection is needed because the base alone would give a plate without any
        // a chance of up to 5 percent at the starting values. The chance uses the full armour, not
        // the worn or penetrated strength.
        if (canBounce && deflection >= 1 && Roll(DeflectConfig.GetProbDeflect(deflection, type, info.hs, armor.armorBuffed)))
        {
            BattleNumbericalRecord.CreateDamageArmorDeflect(unit, target);
            return false;
        }
        var anti = AntiFactor(info, armorClass, overflow);
        // Hit strength after class bonus and resistance decides whether the plate is pierced. An
        // hs of 100 against a resistance of 100 leaves 50, which does not pierce a strength of 60.
        var piercing = Numbers.Truncate(anti * info.hs * ResistanceFactor(resistance));
        var soaked = Soak(info.hs, strength, anti, damage, resistance);
        toArmor = Numbers.Truncate(DestroyFactor(info) * soaked);
        // The strict comparison also keeps a piercing of 0 out of the division below, as strength
        // is not negative for ordinary armour values.
        if (piercing > strength)
        {
            var kept = DeflectConfig.GetHullDamageTransmittanceReduce(deflection, type);
            // With 100 soaked, a strength of 50, a piercing of 200 and nothing kept back, 75
            // passes on. The destroy bonus is left out, since it concerns the plate alone.
            pass = Numbers.Truncate(soaked * ((1 - (float)strength / piercing) * (1 - kept)));
            return true;
        }
        // Reached only by hits that did not pierce. Deflection 0 is not excluded here, so at the
        // starting values such a plate still blocks 75 percent of them.
        if (canBounce && EngineRandom.Range(0f, 100f) < DeflectConfig.GetProbBlock(deflection, type))
        {
            BattleNumbericalRecord.CreateDamageArmorBlock(unit, target);
            return false;
        }
        // A hit that is stopped but not blocked costs the plate at least 1 before Reduce, while
        // pass stays 0.
        toArmor = Math.Max(1, toArmor);
        return true;
    }

    /// <summary>
    /// A bonus of 50 percent multiplies the wear of the plate by 1.5.
    /// </summary>
    private static float DestroyFactor(AttackInfo info) => 1 + info.armorDestroyAddPercent * 0.01f;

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
            // Absorption is tried before any soaking, and a success skips Reduce and the hook as
            // well.
            if (Absorbs(shield, info, out var gain))
            {
                BattleNumbericalRecord.CreateDamageShieldAbsorb(unit, target, gain);
                // The sign tells the caller that the shield gains. AttackHit stops at any result
                // below 1, so nothing reaches the layers behind.
                return -gain;
            }
            var anti = AntiFactor(info, (int)DefenceType.Shield, overflow: false);
            var soaked = Soak(info.hs, Left(info.fDefencePenetration, shield.defenceBuffed), anti, damage, resistance);
            damage = Math.Max(1, Numbers.Truncate(soaked));
        }
        var final = Reduce(unit, info, damage);
        unit.OnShieldDamageBy(attacker, target, attackFromPos, info, crit, damage, ref final, damageSource);
        BattleNumbericalRecord.CreateDamageShield(unit, target, final, crit, damageSource);
        return final;
    }

    private static bool Absorbs(Shield shield, AttackInfo info, out int gain)
    {
        gain = 0;
        var absorptivity = shield.resistanceList.Absorptivity(info.damageType);
        // Without this check the base value would let a shield with no absorptivity absorb hits
        // now and then.
        if (absorptivity < 1 || info.shieldAbsorptivityIgnore) return false;
        var defence = shield.defenceBuffed;
        var hs = info.hs;
        if (!Roll(AbsorbConfig.GetProb(absorptivity, info.damageType, hs, defence))) return false;
        var share = (float)defence / (defence + hs) * AbsorbConfig.GetRate(absorptivity, info.damageType, hs, defence);
        // The gain comes from the attack value, not from the rolled damage, so a critical hit
        // gives no more. With defence 100, hs 100, absorptivity 100 and a type scale of 1, the
        // starting values give 0.5 * 0.65, about 325 of an attack of 1000.
        gain = Math.Max(0, Numbers.Truncate(share * info.attack));
        return true;
    }

    /// <summary>Takes over the constants of the loaded table.</summary>
    public static void ApplyConfig()
    {
        // Attack records whose CalcF ran earlier keep fractions and hs from the old values until
        // CalcF is called on them again.
        var table = ConfigBattleCalc._;
        resistanceFactor = table.ResistanceFactor;
        resistanceCritFactor = table.ResistanceCritFactor;
        critProbFactor = table.CritProbFactor;
        penetrationFactor = table.PenetrationFactor;
        dodgeMaxLimit = table.DodgeMaxLimit;
        critProbMaxLimit = table.CritProbMaxLimit;
        defaultCritAttackAddPercent = table.DefaultCritAttackAddPercent;
        // Copied entry by entry into the existing array, so the table must provide at least as
        // many entries as the array has.
        for (var i = 0; i < hitStrengthCoefficient.Length; i++) hitStrengthCoefficient[i] = table.HitStrengthCoefficient[i];
        ImmuneConfig.condition = table.ImmuneCondition;
        DodgeConfig.dodgeScaleOnEnergyExplosive = table.DodgeScaleOnEnergyExplosive;
        AbsorbConfig.Apply(table);
        DeflectConfig.Apply(table);
        ResistConfig.Apply(table);
    }

    /// <summary>How much of a chance is left against a hit of some strength: less, the weaker the defence.</summary>
    private static float HitStrengthShare(int rawDefence, int hs, float affect) =>
        MathF.Min(1, (float)(2 * rawDefence) / (rawDefence + hs) * affect + (1 - affect));

    /// <summary>From which resistance on a hit does nothing.</summary>
    public static class ImmuneConfig
    {
        /// <summary>
        /// Compared with the resistance left after penetration, and inclusive: exactly 40 is
        /// enough.
        /// </summary>
        public static int condition = 40;
    }

    /// <summary>How well explosions are dodged.</summary>
    public static class DodgeConfig
    {
        public static float dodgeScaleOnEnergyExplosive = 0.9f;

        public static float Get(DamageType type) => type.HasFlag(DamageType.Explosive) ? dodgeScaleOnEnergyExplosive : 1;
    }

    /// <summary>How often hulls resist a hit.</summary>
    public static class ResistConfig
    {
        /// <summary>
        /// The base divided by the factor is the share at resistance 0, here 10 of 100. As long as
        /// the base is below the factor, the share rises with resistance but stays under 1.
        /// </summary>
        public static int resistProbFactor = 100, resistProbBase = 10;
        public static float resistHDAffect = 0.5f;

        public static float GetProb(int resistance, DamageType type, int hs, int rawDefence)
        {
            var share = (float)(resistance + resistProbBase) / (resistance + resistProbFactor);
            // Defence at or above hs leaves the full chance. With defence 100, hs 300 and an
            // affect of 0.5, 0.75 of it is left, so a resistance of 80 gives 0.75 * 0.5 * 100 =
            // 37.5 percent.
            return HitStrengthShare(rawDefence, hs, resistHDAffect) * share * 100;
        }

        internal static void Apply(ConfigBattleCalc table)
        {
            resistProbFactor = table.ResistProbFactor;
            resistProbBase = table.ResistProbBase;
            resistHDAffect = table.ResistHDAffect;
        }
    }

    /// <summary>How often shields absorb a hit, and how much of it they regain.</summary>
    public static class AbsorbConfig
    {
        public static int absorptivityProbFactor = 100, absorptivityRateFactor = 100, absorptivityProbBase = 5, absorptivityRateBase = 30;
        /// <summary>
        /// Both scales are 0 until Apply fills them; until then the absorptivity rating adds
        /// nothing against those types and the bases alone count.
        /// </summary>
        public static float absorptivityHDAffect = 0.5f, absorptivityScaleOnEnergyExplosive, absorptivityScaleOnParticle;

        public static float GetProb(int absorptivity, DamageType type, int hs, int rawDefence) =>
            Share(absorptivity, type, hs, rawDefence, absorptivityProbBase, absorptivityProbFactor) * 100;

        /// <summary>
        /// A fraction, unlike GetProb, which returns percent for Roll.
        /// </summary>
        public static float GetRate(int absorptivity, DamageType type, int hs, int rawDefence) =>
            Share(absorptivity, type, hs, rawDefence, absorptivityRateBase, absorptivityRateFactor);

        internal static void Apply(ConfigBattleCalc table)
        {
            (absorptivityProbFactor, absorptivityProbBase) = (table.AbsorptivityProbFactor, table.AbsorptivityProbBase);
            (absorptivityRateFactor, absorptivityRateBase) = (table.AbsorptivityRateFactor, table.AbsorptivityRateBase);
            absorptivityHDAffect = table.AbsorptivityHDAffect;
            absorptivityScaleOnEnergyExplosive = table.AbsorptivityScaleOnEnergyExplosive;
            absorptivityScaleOnParticle = table.AbsorptivityScaleOnParticle;
        }

        private static float Share(int absorptivity, DamageType type, int hs, int rawDefence, int add, int factor)
        {
            // The scale is applied to the rating before base and factor are added, so a scale of 0
            // still leaves the base share.
            var scaled = ScaleFor(type) * absorptivity;
            return HitStrengthShare(rawDefence, hs, absorptivityHDAffect) * ((scaled + add) / (scaled + factor));
        }

        private static float ScaleFor(DamageType type)
        {
            // Either flag is enough, and this test comes first, so a type that also has the
            // Particle flag takes this scale.
            if ((type & (DamageType.Energy | DamageType.Explosive)) != 0) return absorptivityScaleOnEnergyExplosive;
            return type.HasFlag(DamageType.Particle) ? absorptivityScaleOnParticle : 1;
        }
    }

    /// <summary>How often armour deflects or blocks a hit, and what it keeps from the hull.</summary>
    public static class DeflectConfig
    {
        public static int deflectionProbFactor = 100, deflectionProbBase = 5, blockProbFactor = 100, blockProbBase = 75;
        public static int realDefenceRateBase = 40, realDefenceRateFactor = 100;
        /// <summary>
        /// With a base of 0, a plate without deflection holds nothing back from a hit that pierces
        /// it.
        /// </summary>
        public static int hullDamageTransmittanceReduceBase, hullDamageTransmittanceReduceFactor = 100;
        public static float deflectionHDAffect = 0.5f;

        public static float GetProbDeflect(int deflection, DamageType type, int hs, int rawDefence) =>
            HitStrengthShare(rawDefence, hs, deflectionHDAffect) * Share(deflection, deflectionProbBase, deflectionProbFactor) * 100;

        /// <summary>
        /// Hit strength plays no part here, unlike in GetProbDeflect.
        /// </summary>
        public static float GetProbBlock(int deflection, DamageType type) => Share(deflection, blockProbBase, blockProbFactor) * 100;
        public static float GetRealDefenceRate(int deflection, DamageType type) =>
            Share(deflection, realDefenceRateBase, realDefenceRateFactor);

        public static float GetHullDamageTransmittanceReduce(int deflection, DamageType type) =>
            Share(deflection, hullDamageTransmittanceReduceBase, hullDamageTransmittanceReduceFactor);

        internal static void Apply(ConfigBattleCalc table)
        {
            (deflectionProbFactor, deflectionProbBase) = (table.DeflectionProbFactor, table.DeflectionProbBase);
            (blockProbFactor, blockProbBase) = (table.DeflectionBlockProbFactor, table.DeflectionBlockProbBase);
            (realDefenceRateBase, realDefenceRateFactor) = (table.RealDefenceRateBase, table.RealDefenceRateFactor);
            hullDamageTransmittanceReduceBase = table.HullDamageTransmittanceReduceBase;
            hullDamageTransmittanceReduceFactor = table.HullDamageTransmittanceReduceFactor;
            deflectionHDAffect = table.DeflectionHDAffect;
        }

        /// <summary>
        /// Gives the base share at deflection 0 and approaches 1 as deflection grows. For base 40
        /// and factor 100 that is 0.4 at 0 and 140 / 200 = 0.7 at 100.
        /// </summary>
        private static float Share(int deflection, int add, int factor) => (float)(deflection + add) / (deflection + factor);
    }
}
