/*
 * Holds the constants of the damage rules and the formulas that turn resistance, absorptivity and
 * deflection into chances and shares. The values are static and shared by all calculations;
 * ApplyConfig replaces the defaults, so it has to run after the table is loaded and before results
 * should follow it. The nested classes build on a ratio of (value + base) / (value + factor),
 * which some of them also scale by HitStrengthShare. Chances are percentages, while rates and kept
 * shares are fractions.
 */
namespace Game;

/// <content>The constants of the damage rules, and the chances and shares that follow from them.</content>
public static partial class AttackCalc
{
    /// <summary>Takes over the constants of the loaded table.</summary>
    public static void ApplyConfig()
    {
        var table = ConfigBattleCalc._;
        resistanceFactor = table.ResistanceFactor;
        resistanceCritFactor = table.ResistanceCritFactor;
        critProbFactor = table.CritProbFactor;
        penetrationFactor = table.PenetrationFactor;
        dodgeMaxLimit = table.DodgeMaxLimit;
        critProbMaxLimit = table.CritProbMaxLimit;
        defaultCritAttackAddPercent = table.DefaultCritAttackAddPercent;
        // The length of this array sets the count, so the table needs an entry for each of its
        // indexes.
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
        public static int condition = 40;
    }

    /// <summary>How well explosions are dodged.</summary>
    public static class DodgeConfig
    {
        public static float dodgeScaleOnEnergyExplosive = 0.9f;

        /// <summary>
        /// HasFlag also matches combined types, so a hit that is only partly explosive is scaled
        /// too.
        /// </summary>
        public static float Get(DamageType type) => type.HasFlag(DamageType.Explosive) ? dodgeScaleOnEnergyExplosive : 1;
    }

    /// <summary>How often hulls resist a hit.</summary>
    public static class ResistConfig
    {
        /// <summary>
        /// With these defaults resistance 0 gives 10 / 100, and the ratio nears 1 as resistance
        /// grows.
        /// </summary>
        public static int resistProbFactor = 100, resistProbBase = 10;
        public static float resistHDAffect = 0.5f;

        public static float GetProb(int resistance, DamageType type, int hs, int rawDefence)
        {
            // The cast keeps the division from being done in ints. Resistance 80 gives 90 / 180 =
            // 0.5 with the defaults.
            var share = (float)(resistance + resistProbBase) / (resistance + resistProbFactor);
            // The hit strength share is 1 while hs is no higher than a positive rawDefence, and
            // falls towards 1 - affect for stronger hits. With rawDefence 100, hs 300 and affect
            // 0.5 it is 200 / 400 * 0.5 + 0.5 = 0.75, so a share of 0.5 ends as 37.5 percent.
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
        /// Both scales start at 0, so before Apply runs, the types that they cover count as
        /// absorptivity 0 and only the base is left.
        /// </summary>
        public static float absorptivityHDAffect = 0.5f, absorptivityScaleOnEnergyExplosive, absorptivityScaleOnParticle;

        public static float GetProb(int absorptivity, DamageType type, int hs, int rawDefence) =>
            Share(absorptivity, type, hs, rawDefence, absorptivityProbBase, absorptivityProbFactor) * 100;

        /// <summary>
        /// Unlike GetProb this stays a fraction, since Absorbs multiplies it with the attack.
        /// Absorptivity 40 at scale 1 gives 70 / 140 = 0.5 with the defaults, if the hit is no
        /// stronger than the defence.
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
            var scaled = ScaleFor(type) * absorptivity;
            // scaled is a float, so this division keeps its fraction without a cast.
            return HitStrengthShare(rawDefence, hs, absorptivityHDAffect) * ((scaled + add) / (scaled + factor));
        }

        private static float ScaleFor(DamageType type)
        {
            // The mask matches if either flag is set, and this test wins when a type also has
            // Particle.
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
        /// With a base of 0, deflection 0 keeps nothing from the hull.
        /// </summary>
        public static int hullDamageTransmittanceReduceBase, hullDamageTransmittanceReduceFactor = 100;
        public static float deflectionHDAffect = 0.5f;

        /// <summary>
        /// Only this result depends on the strength of the hit; the block chance and the two shares
        /// below follow from deflection and the constants alone.
        /// </summary>
        public static float GetProbDeflect(int deflection, DamageType type, int hs, int rawDefence) =>
            HitStrengthShare(rawDefence, hs, deflectionHDAffect) * Share(deflection, deflectionProbBase, deflectionProbFactor) * 100;

        /// <summary>
        /// Deflection 25 gives 100 / 125, so 80 percent with the defaults.
        /// </summary>
        public static float GetProbBlock(int deflection, DamageType type) => Share(deflection, blockProbBase, blockProbFactor) * 100;
        public static float GetRealDefenceRate(int deflection, DamageType type) =>
            Share(deflection, realDefenceRateBase, realDefenceRateFactor);

        /// <summary>
        /// Both piercing paths multiply by 1 minus this share: deflection 100 gives 100 / 200 with
        /// the defaults, so half is held back.
        /// </summary>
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
        /// Runs from add / factor at deflection 0 towards 1, as long as add is below factor.
        /// </summary>
        private static float Share(int deflection, int add, int factor) => (float)(deflection + add) / (deflection + factor);
    }
}
