namespace Game;

/// <summary>Turns the damage of a hit into what a hull, a shield or an armour plate takes.</summary>
public static partial class AttackCalc
{
    public static int resistanceFactor = 100;
    public static int resistanceCritFactor = 200;
    public static float dodgeMaxLimit = 80;
    public static float critProbMaxLimit = 90;
    public static float defaultCritAttackAddPercent = 100;
    public static readonly float[] hitStrengthCoefficient = [1, 2, 1.5f, 1, 1.5f, 1];
    public static int critProbFactor = 100;
    public static int penetrationFactor = 100;

    /// <summary>From this chance in percent on nothing is rolled.</summary>
    internal const float certain = 99.999f;

    public static bool DodgeTest(Unit unit, AttackInfo info, TargetPick target, float levelFactor) =>
        unit.dodgeBuffed > 0 && Roll(unit.dodgeBuffed * levelFactor * DodgeConfig.Get(info.damageType));

    /// <summary>Whether a resistance is high enough for an immunity to hold; who is hit, and where, makes no difference.</summary>
    public static bool ImmuneTest(Unit unit, int resistance, Vector3 attackOnPos) => resistance >= ImmuneConfig.condition;

    /// <summary>0 when the hull is immune or resists.</summary>
    public static int DamageOnUnit(
        Unit unit, Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow,
        IDamageSource? damageSource)
    {
        if (info.damageType != DamageType.Real && !SoakByHull(unit, target, info, overflow, ref damage)) return 0;
        var final = Reduce(unit, info, damage);
        unit.OnDamageBy(attacker, target, attackFromPos, info, crit, damage, ref final, damageSource);
        BattleNumbericalRecord.CreateDamageUnit(unit, target, final, crit, damageSource);
        return final;
    }

    private static bool SoakByHull(Unit unit, TargetPick target, AttackInfo info, bool overflow, ref int damage)
    {
        var type = info.damageType;
        var resistances = unit.resistanceList;
        var defence = unit.defenceBuffed;
        var resistance = Left(info.fResistancePenetration, resistances.Resistance(type));
        if (resistances.Immune(type) && ImmuneTest(unit, resistance, target.point))
        {
            BattleNumbericalRecord.CreateDamageUnitImmune(unit, target);
            return false;
        }
        if (resistances.Resist(type) && Roll(ResistConfig.GetProb(resistance, type, info.hs, defence)))
        {
            BattleNumbericalRecord.CreateDamageUnitResist(unit, target);
            return false;
        }
        var anti = AntiFactor(info, (int)unit.defenceType, overflow);
        var soaked = Soak(info.hs, overflow ? defence : Left(info.fDefencePenetration, defence), anti, damage, resistance);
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
        var anti = info.antiList[targetClass];
        return anti > 0 && overflow ? 1 : (anti + 100) * 0.01f;
    }

    /// <summary>The damage that defence and resistance let through.</summary>
    private static float Soak(int hs, int defence, float antiFactor, int damage, int resistance) =>
        (float)hs / (defence + hs) * (antiFactor * damage * ResistanceFactor(resistance));

    private static float ResistanceFactor(int resistance) => (float)resistanceFactor / (resistanceFactor + resistance);

    private static int Reduce(Unit unit, AttackInfo info, int damage)
    {
        var percent = unit.damageReducePercentBuffed;
        if (info.damageType == DamageType.Real) percent += unit.realDamageReducePercentBuffed;
        return percent > 0 ? Numbers.Truncate((1 - percent / 100) * damage) : damage;
    }
}
