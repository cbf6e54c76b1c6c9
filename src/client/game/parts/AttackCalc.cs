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

    public static bool DodgeTest(Unit unit, AttackInfo info, TargetPick target, float levelFactor) => throw new NotImplementedException();

    public static int DamageOnUnit(
        Unit unit, Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow,
        IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>Below 0 when the shield absorbed the hit and regains that much.</summary>
    public static int DamageOnShield(
        Unit unit, Shield shield, Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage,
        IDamageSource? damageSource) => throw new NotImplementedException();

    /// <summary>Returns what passes on to the hull.</summary>
    public static int DamageOnArmor(
        Unit unit, Armor armor, Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool crit, int damage, bool overflow,
        out int realDamageToArmor, IDamageSource? damageSource) => throw new NotImplementedException();
}
