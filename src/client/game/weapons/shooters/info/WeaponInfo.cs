namespace Game;

/// <summary>The statistics of a weapon, read from its tables and raised by its part.</summary>
public sealed partial class WeaponInfo : AttackAttributes
{
    public DamageType damageType;
    public DamageMode damageMode;

    /// <summary>Seconds between two ticks of sustained damage.</summary>
    public float dsc = AttackInfo.DEFAULT_DSC;

    public float bulletSpeed = -1;
    public float bulletRotateSpeed = -1;
    public float bulletDistance = -1;
    public int bulletDistance2Flag;
    public MissileType missileType = MissileType.Normal;
    public bool isMissile;
    public float fireDistance;
    public int fireDistance2Flag;
    public float attackArc = 60;
    public string hitEffect = "";
    public string aoeEffect = "";
    public string fireEffect = "";
    public string fireGuildingEffect = "";
    public float fireGuildingEffectTime = 0.15f;
    public string fireAudio = "";
    public string fireGuildingAudio = "";
    public float rotateSpeed = 45;
    public float fireRotateStopCD;
    public UnitType ignoreUnitType;
    public string bulletType = "";

    /// <summary>Damage a second of all attacks, and of one.</summary>
    public int dps;

    public int dpsSingle;

    /// <summary>Damage of one hit.</summary>
    public int dph;

    public AttackModeDesc attackModeDesc;
    public AttackHSType hsType;
    public readonly PartAttributeInt attackCountAttr = new("attackCount", "AttackCount", 0);
    public readonly PartAttributeFloat2 fireRateAttr = new("fireRate", "FireRate", 0);
    public readonly PartAttributeFloatReduce cooldownAttr = new("cooldown", "Cooldown", 0);
    public readonly PartAttributeFloat durationAttr = new("duration", "Duration", 0);

    public int attackCountChar => attackCountAttr.char_;

    /// <summary>Takes over the fire distance for the unit's present choice of distances.</summary>
    public void ReloadFireDistance(Weapon weapon, Unit unit, AttackInfo attackInfo)
    {
        attackInfo.bulletDistance = GlobalCore.GetAttackDistance(bulletDistance, bulletDistance2Flag, unit);
        weapon.fireDistance = GlobalCore.GetAttackDistance(fireDistance, fireDistance2Flag, unit);
    }

    /// <summary>
    /// Damage by hit, by second of one attack, and by second of all attacks. Single shots with a cooldown have none by second.
    /// </summary>
    public static void CalDPS(
        AttackMode attackMode, DamageMode damageMode, int attack, int attackCount, float fireRate, float duration, float cooldown,
        float dsc, int critProb, float critAttackAddPercent, out int dph, out int dpsSingle, out int dps)
    {
        var perSecond = Numbers.Truncate((attackMode, damageMode) switch
        {
            (_, DamageMode.DPC) when dsc <= 0 => 0,
            (AttackMode.DPC, DamageMode.DPC) when duration + cooldown > 0 => attack / dsc * duration / (duration + cooldown),
            (AttackMode.DPC or AttackMode.Normal, DamageMode.DPC) => attack / dsc,
            (AttackMode.Normal, DamageMode.Normal) => attack * fireRate,
            _ => 0,
        });
        var critPart = (float)critProb / (AttackCalc.critProbFactor + critProb);
        dph = attack;
        dpsSingle = perSecond + Numbers.Truncate(perSecond * critAttackAddPercent / 100 * critPart);
        dps = attackCount * dpsSingle;
    }

    private void CalDPS(Weapon weapon) => CalDPS(
        attackMode, damageMode, attackAttr.total, weapon.attackCount, fireRateAttr.total, durationAttr.total, cooldownAttr.total, dsc,
        critProbAttr.total, critAttackAddPercentAttr.total, out dph, out dpsSingle, out dps);
}
