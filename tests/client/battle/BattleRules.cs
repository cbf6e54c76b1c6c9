/*
 * Builds a small BattleCalc table in memory from round numbers, so that damage tests don't depend
 * on the shipped balance. Load turns the text and the strengths into one XML string, hands it to
 * ConfigBattleCalc.Init under the table's usual path, and then fills the static state of Common
 * that a battle reads. It must run before the code that calculates damage, and it overwrites
 * whatever factions and game state were set earlier.
 */
namespace ClientTests;

/// <summary>The constants of damage and healing with round values, whatever the balance of the game is.</summary>
internal static class BattleRules
{
    private const string values = """
        UnitRecoveryStopOnDamage=3 ArmorRecoveryStopOnDamage=3 ShieldRecoveryStopOnDamage=3
        ArmorRecoveryFactorInRepair=2 ShieldRecoveryFactorInRepair=2
        ShieldDamageByDownPercent=30 ShieldDamageBySuperDownMissionId=1000 ResistanceFactor=100 CritProbFactor=100 PenetrationFactor=100
        ResistanceCritFactor=200 CritProbMaxLimit=90 DefaultCritAttackAddPercent=100 ImmuneCondition=40
        DodgeMaxLimit=80 DodgeScaleOnEnergyExplosive=0.9
        ResistProbBase=10 ResistProbFactor=100 ResistHDAffect=0.5 AbsorptivityProbBase=5 AbsorptivityProbFactor=100 AbsorptivityRateBase=30
        AbsorptivityRateFactor=100 AbsorptivityHDAffect=0.5 AbsorptivityScaleOnEnergyExplosive=0
        AbsorptivityScaleOnParticle=0 DeflectionProbBase=5
        DeflectionProbFactor=100 DeflectionBlockProbBase=75 DeflectionBlockProbFactor=100 DeflectionHDAffect=0.5 RealDefenceRateBase=40
        RealDefenceRateFactor=100 HullDamageTransmittanceReduceBase=0 HullDamageTransmittanceReduceFactor=100 ResistanceAffectCritAttack=0
        ArmorRealDefenceBaseRate=0 ArmorHullDamageTransmittance=0 AbsorptivityRateDHFactor=0 AbsorptivityProbDHFactor=0
        """;

    /// <summary>
    /// The elements made from these carry no name, so their order alone tells them apart.
    /// </summary>
    private static readonly string[] strengths = ["1", "2", "1.5", "1", "1.5", "1"];

    /// <summary>Also lets battles run.</summary>
    internal static void Load()
    {
        // Spaces and line breaks both separate pairs, and empty pieces are dropped, so the layout
        // of the text is free but a value can't contain a space. ResistanceFactor=100 becomes
        // <ResistanceFactor value='100'/>.
        var settings = from setting in values.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries)
                       let pair = setting.Split('=')
                       select $"<{pair[0]} value='{pair[1]}'/>";
        var strength = strengths.Select(value => $"<AttackModeDesc value='{value}'/>");
        var table =
            $"<BattleCalc>{string.Concat(settings)}<HitStrengthCoefficient>{string.Concat(strength)}</HitStrengthCoefficient></BattleCalc>";
        KestResourceManager.Create_Resources(null);
        PartTables.LoadTexts("", "");
        PartTables.Load(ConfigBattleCalc.Init, ("Data/Config/BattleCalc.xml", table));
        Common.factions = new() { [0] = new InfoFaction(), [1] = new InfoFaction() };
        Common.gameState = GameState.Battle;
    }
}
