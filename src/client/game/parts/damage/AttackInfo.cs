namespace Game;

/// <summary>
/// All that one attack carries to its target. Weapons and skills keep three linked records of it: unbuffed, buffed, and one that the hooks
/// of a single hit may change.
/// </summary>
public sealed partial class AttackInfo
{
    public const float DEFAULT_DSC = 0.5f;
    public const int InfoType_Orign = 0;
    public const int InfoType_Buffed = 1;
    public const int InfoType_Effect = 2;

    /// <summary>The cosine of about 80 degrees: an attack that is nearer than this to a unit's facing comes from behind.</summary>
    private const float FROM_BEHIND = 0.17f;

    public DamageType damageType;
    public DamageMode damageMode;
    public AttackModeDesc attackModeDesc;

    /// <summary>None means that the attack mode tells it.</summary>
    public AttackHSType hsType;

    public AntiList antiList = new();
    public int attack;

    /// <summary>Seconds between two ticks of sustained damage.</summary>
    public float dsc = DEFAULT_DSC;

    public int armorPenetration;
    public int defencePenetration;
    public int resistancePenetration;
    public int critProb;
    public float critAttackAddPercent;
    public float hitStrengthAddPercent;
    public float fArmorPenetration;
    public float fDefencePenetration;
    public float fResistancePenetration;

    /// <summary>The chance of a critical hit in percent.</summary>
    public float fCritProb;

    /// <summary>Speed, turn rate and distance below 0 leave the bullet its own.</summary>
    public float bulletSpeed = -1;

    public float bulletRotateSpeed = -1;
    public float bulletDistance = -1;
    public MissileType missileType = MissileType.Normal;
    public bool isMissile;
    public float aoeRadius;
    public string hitEffect = "";
    public string aoeEffect = "";
    public UnitType ignoreUnitType;
    public AttackInfo? infoAE;
    public AttackInfo? infoOrign;
    public AttackInfo? infoBuffed;
    public int infoType;
    public float armorDestroyAddPercent;
    public bool armorIgnore;
    public bool shieldIgnore;
    public bool dodgeIgnore;
    public bool shieldAbsorptivityIgnore;
    public bool armorDeflectionIgnore;

    /// <summary>Hit strength; 0 until it is computed.</summary>
    public int hs;

    public Unit? targetLocked;
    public Vector2 positionDest;
    public Part? srcPart;
    public Skill? srcSkill;
    public Buff? srcBuff;
    public float genericLevel;

    /// <summary>The attacker's buffs may change this attack.</summary>
    public bool triggerAttackOnEffect = true;

    /// <summary>The target's buffs may change this attack.</summary>
    public bool triggerAttackByEffect = true;

    public bool IsIgnore(UnitType type) => (ignoreUnitType & type) != 0;
    public bool IsIgnore(Unit unit) => IsIgnore(unit.unitType);

    /// <summary>Whether the attack travels along the unit's facing, that is, comes from behind.</summary>
    public static bool IsAttackBack(Vector3 attackDir, Unit dstUnit) => Vector2.Dot(attackDir, dstUnit.up) > FROM_BEHIND;

    /// <summary>Also for an attack that has no rating, and would else not roll for a critical hit at all.</summary>
    public void MakeCritCertain() => (critProb, fCritProb) = (Math.Max(critProb, 1), AttackCalc.certain);

    /// <summary>Turns ratings into fractions; to be called again after they were changed.</summary>
    public void CalcF()
    {
        fCritProb = (float)critProb / (critProb + AttackCalc.critProbFactor) * 100;
        fArmorPenetration = Penetration(armorPenetration);
        fDefencePenetration = Penetration(defencePenetration);
        fResistancePenetration = Penetration(resistancePenetration);
        var strengthClass = hsType == AttackHSType._None ? (int)attackModeDesc : (int)hsType;
        hs = Numbers.Truncate(AttackCalc.hitStrengthCoefficient[strengthClass] * attack);
    }

    private static float Penetration(int rating) => rating < 1 ? 0 : (float)rating / (rating + AttackCalc.penetrationFactor);

    /// <summary>The damage of one hit on a layer with this resistance, which weakens critical hits.</summary>
    public int GetAttackDamage(TargetPick pick, out bool crit, int resistance)
    {
        crit = false;
        if (critProb <= 0) return attack;
        var left = AttackCalc.resistanceCritFactor / ((1 - fResistancePenetration) * resistance + AttackCalc.resistanceCritFactor);
        var chance = fCritProb * left;
        crit = chance >= AttackCalc.certain || KestRandom.Range(0f, 100f) < chance;
        if (!crit) return Math.Min(attack, QXConst.DamageMaxValue);
        var safe = AttackCalc.defaultCritAttackAddPercent;
        var add = resistance >= 1 && critAttackAddPercent > safe ? safe + left * (critAttackAddPercent - safe) : critAttackAddPercent;
        var damage = (add * 0.01f + 1) * attack;
        return damage >= QXConst.DamageMaxValue ? QXConst.DamageMaxValue : Numbers.Truncate(damage);
    }
}
