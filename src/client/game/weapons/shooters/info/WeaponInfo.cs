namespace Game;

/// <summary>The statistics of a weapon, read from its tables and raised by its part.</summary>
public sealed partial class WeaponInfo
{
    public DamageType damageType;
    public DamageMode damageMode;
    public readonly AntiListInfo antiListInfo = new();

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
    public float aoeRadius;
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

    public AttackMode attackMode;
    public AttackModeDesc attackModeDesc;
    public AttackHSType hsType;
    public readonly PartAttributeInt attackAttr = new("attack", "Attack", 0);
    public readonly PartAttributeInt attackCountAttr = new("attackCount", "AttackCount", 0);
    public readonly PartAttributeFloat2 fireRateAttr = new("fireRate", "FireRate", 0);
    public readonly PartAttributeFloatReduce cooldownAttr = new("cooldown", "Cooldown", 0);
    public readonly PartAttributeFloat durationAttr = new("duration", "Duration", 0);
    public readonly PartAttributeInt critProbAttr = new("critProb", "CritProb", 0);
    public readonly PartAttributePercent critAttackAddPercentAttr = new("critAttackAddPercent", "CritAttackAddPercent", 0);
    public readonly PartAttributeIntChar defencePenetration = new("DefencePenetration", 0);
    public readonly PartAttributeIntChar resistancePenetration = new("ResistancePenetration", 0);
    public readonly PartAttributeIntChar armorPenetration = new("ArmorPenetration", 0);
    public readonly PartAttributeIntChar backHitCrit = new("BackHitCrit", 0);
    public readonly PartAttributePercentChar backHitCritAttackAddPercent = new("BackHitCritAttackAddPercent", 0);
    public readonly PartAttributePercentChar hitStrengthAddPercent = new("HitStrengthAddPercent", 0);
    public readonly PartAttributePercentChar armorDestroyAddPercent = new("ArmorDestroyAddPercent", 0);
    public readonly PartAttributeBool armorIgnore = new("armorIgnore", "ArmorIgnore");
    public readonly PartAttributeBool shieldIgnore = new("shieldIgnore", "ShieldIgnore");
    public readonly PartAttributeBool dodgeIgnore = new("dodgeIgnore", "DodgeIgnore");
    public readonly PartAttributeBool shieldAbsorptivityIgnore = new("shieldAbsorptivityIgnore", "ShieldAbsorptivityIgnore");
    public readonly PartAttributeBool armorDeflectionIgnore = new("armorDeflectionIgnore", "ArmorDeflectionIgnore");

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
        float dsc, int critProb,
        float critAttackAddPercent, out int dph, out int dpsSingle, out int dps)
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
