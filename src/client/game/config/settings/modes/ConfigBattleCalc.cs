/*
 * Holds the numbers that battle code uses for damage, healing and recovery, read from the
 * BattleCalc table. Init publishes the loaded table in _, then has AttackCalc and MedicCalc apply
 * it, and last copies the recovery values into static floats. Before that _ is null and the floats
 * are 0, so Init has to come before any battle. Loading the table again runs the same steps and
 * replaces the values.
 */
using System.Xml.Serialization;

namespace Game;

/// <summary>The constants of damage, healing and recovery.</summary>
[XmlRoot("BattleCalc")]
public sealed class ConfigBattleCalc
{
    /// <summary>Seconds for which something stops to recover after damage, and how fast it recovers in repair.</summary>
    public required KestXmlFieldFloat UnitRecoveryStopOnDamage, ArmorRecoveryStopOnDamage, ShieldRecoveryStopOnDamage,
        ArmorRecoveryFactorInRepair, ShieldRecoveryFactorInRepair;

    public required KestXmlFieldFloat ShieldDamageByDownPercent, ShieldDamageBySuperDownMissionId;
    public required KestXmlFieldFloat DodgeMaxLimit, AbsorptivityHDAffect, DeflectionHDAffect, ResistHDAffect;
    public required KestXmlFieldInt ResistanceFactor, CritProbFactor, PenetrationFactor, ResistanceCritFactor;
    public required KestXmlFieldFloat CritProbMaxLimit, DefaultCritAttackAddPercent;

    /// <summary>No rule uses them.</summary>
    public required KestXmlFieldFloat ResistanceAffectCritAttack, ArmorRealDefenceBaseRate, ArmorHullDamageTransmittance,
        AbsorptivityRateDHFactor, AbsorptivityProbDHFactor;

    public required KestXmlFieldInt ImmuneCondition;
    public required KestXmlFieldFloat DodgeScaleOnEnergyExplosive, AbsorptivityScaleOnEnergyExplosive, AbsorptivityScaleOnParticle;

    public required KestXmlFieldInt AbsorptivityRateFactor, AbsorptivityRateBase, AbsorptivityProbFactor, AbsorptivityProbBase,
        ResistProbFactor, ResistProbBase, DeflectionProbBase, DeflectionProbFactor, DeflectionBlockProbBase, DeflectionBlockProbFactor,
        RealDefenceRateBase, RealDefenceRateFactor, HullDamageTransmittanceReduceBase, HullDamageTransmittanceReduceFactor;

    /// <summary>How hard a hit strikes for its damage, by hit-strength class.</summary>
    [Entries("AttackModeDesc", (int)AttackHSType.Cooldown + 1)] public required KestXmlFieldFloat[] HitStrengthCoefficient;

    public static ConfigBattleCalc _ { get; private set; } = null!;

    /// <summary>
    /// These five are copies taken at load, so recovery code can read a plain float without going
    /// through _ and the table's field type. A change to a table field afterwards doesn't reach
    /// them; a new recovery field needs its own copy in Init.
    /// </summary>
    public static float unitRecoveryStopOnDamage { get; private set; }
    public static float armorRecoveryStopOnDamage { get; private set; }
    public static float shieldRecoveryStopOnDamage { get; private set; }
    public static float armorRecoveryFactorInRepair { get; private set; }
    public static float shieldRecoveryFactorInRepair { get; private set; }

    public static bool Init() => Tables.Load<ConfigBattleCalc>(Tables.config, "BattleCalc", table =>
    {
        // The table must be in _ before the two ApplyConfig calls, since they are handed no table;
        // moved below them, this line would leave _ null on the first load, or still the old table
        // on a later one.
        _ = table;
        AttackCalc.ApplyConfig();
        MedicCalc.ApplyConfig();
        unitRecoveryStopOnDamage = table.UnitRecoveryStopOnDamage;
        armorRecoveryStopOnDamage = table.ArmorRecoveryStopOnDamage;
        shieldRecoveryStopOnDamage = table.ShieldRecoveryStopOnDamage;
        armorRecoveryFactorInRepair = table.ArmorRecoveryFactorInRepair;
        shieldRecoveryFactorInRepair = table.ShieldRecoveryFactorInRepair;
    });
}
