namespace Game;

/// <summary>
/// All that one attack carries to its target. Weapons and skills keep three linked records of it: unbuffed, buffed, and one that the hooks
/// of a single hit may change.
/// </summary>
public sealed class AttackInfo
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

    /// <summary>A reused record is filled anew for the next shot, so whoever needs it for longer has to copy it.</summary>
    private bool isReused;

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

    /// <summary>A record of its own for one bullet.</summary>
    public AttackInfo Copy()
    {
        var copy = _Copy(InfoType_Orign);
        copy.infoOrign = this;
        return copy;
    }

    public AttackInfo _Copy(int infoType)
    {
        var copy = (AttackInfo)MemberwiseClone();
        copy.infoType = infoType;
        copy.isReused = false;
        copy.infoOrign = copy.infoBuffed = copy.infoAE = null;
        return copy;
    }

    /// <summary>Makes this the unbuffed record and adds the two others.</summary>
    public AttackInfo GenInfoWithTypeOrgin()
    {
        infoType = InfoType_Orign;
        return Link(this, _Copy(InfoType_Buffed), _Copy(InfoType_Effect));
    }

    /// <summary>Makes this the buffed record and adds the two others.</summary>
    public AttackInfo GenInfoWithTypeBuffed()
    {
        infoType = InfoType_Buffed;
        return Link(_Copy(InfoType_Orign), this, _Copy(InfoType_Effect));
    }

    /// <summary>Makes this the unbuffed record, for an attack that no buff of its owner raises.</summary>
    public AttackInfo GenEffectInfoWithTypeOrgin()
    {
        infoType = InfoType_Orign;
        return Link(this, null, _Copy(InfoType_Effect));
    }

    private AttackInfo Link(AttackInfo orign, AttackInfo? buffed, AttackInfo effect)
    {
        foreach (var info in (ReadOnlySpan<AttackInfo?>)[orign, buffed, effect])
            if (info is not null)
            {
                info.infoOrign = orign;
                info.infoBuffed = buffed;
                info.infoAE = effect;
            }
        return this;
    }

    /// <summary>Adds only the record that the hooks of a hit may change.</summary>
    public void _GenEffectInfo()
    {
        var effect = _Copy(InfoType_Effect);
        effect.infoOrign = this;
        effect.infoBuffed = infoBuffed;
        effect.infoAE = effect;
        infoAE = effect;
        if (infoBuffed is not null) infoBuffed.infoAE = effect;
    }

    public AttackInfo DisableAttackEffect()
    {
        triggerAttackOnEffect = triggerAttackByEffect = false;
        return this;
    }

    /// <summary>Copies the numbers of one hit.</summary>
    public void MiniCopyTo(AttackInfo dst)
    {
        dst.attack = attack;
        dst.hs = hs;
        (dst.armorPenetration, dst.fArmorPenetration) = (armorPenetration, fArmorPenetration);
        (dst.defencePenetration, dst.fDefencePenetration) = (defencePenetration, fDefencePenetration);
        (dst.resistancePenetration, dst.fResistancePenetration) = (resistancePenetration, fResistancePenetration);
        dst.critProb = critProb;
        dst.fCritProb = fCritProb;
        dst.critAttackAddPercent = critAttackAddPercent;
        dst.hitStrengthAddPercent = hitStrengthAddPercent;
        dst.aoeRadius = aoeRadius;
        dst.bulletSpeed = bulletSpeed;
        dst.bulletRotateSpeed = bulletRotateSpeed;
        dst.bulletDistance = bulletDistance;
        dst.triggerAttackOnEffect = triggerAttackOnEffect;
        dst.triggerAttackByEffect = triggerAttackByEffect;
        dst.ignoreUnitType = ignoreUnitType;
        dst.armorIgnore = armorIgnore;
        dst.shieldIgnore = shieldIgnore;
        dst.dodgeIgnore = dodgeIgnore;
        dst.shieldAbsorptivityIgnore = shieldAbsorptivityIgnore;
        dst.armorDeflectionIgnore = armorDeflectionIgnore;
    }

    public void AttackOn(TargetPick pick, Vector3 attackFromPos, Unit? fromUnit, int fromFaction, IDamageSource? damageSource) =>
        AttackOn(pick, attackFromPos, fromUnit, Const.NONE_EFFECT, fromFaction, default, damageSource);

    public void AttackOn(
        TargetPick pick, Vector3 attackFromPos, Unit? fromUnit, string hitEffectName, int fromFaction, IDamageSource? damageSource) =>
        AttackOn(pick, attackFromPos, fromUnit, hitEffectName, fromFaction, default, damageSource);

    /// <summary>Runs the hooks of both sides and passes the damage through shield, armour and hull.</summary>
    public void AttackOn(
        TargetPick pick, Vector3 attackFromPos, Unit? fromUnit, string hitEffectName, int fromFaction, Color hitEffectColor,
        IDamageSource? damageSource)
    {
        if (hs == 0) CalcF();
        var hit = new AttackHit(pick, attackFromPos, fromUnit, damageSource, hitEffectName, fromFaction, hitEffectColor);
        if (pick.isNone) hit.ShowEffect();
        else if (!IsIgnore(pick.ownUnit!) && RunHooks(pick, attackFromPos, fromUnit, damageSource) is { } info) hit.Run(info);
    }

    /// <summary>Returns the record that tells the damage of this hit; null when there is none.</summary>
    private AttackInfo? RunHooks(TargetPick pick, Vector3 attackFromPos, Unit? fromUnit, IDamageSource? damageSource)
    {
        var target = pick.ownUnit!;
        var tellsAttacker = triggerAttackOnEffect && fromUnit != null && fromUnit.isAlive && fromUnit.buffList.hasAttackOnEffect;
        var tellsTarget = triggerAttackByEffect && target.buffList.hasAttackByEffect;
        var info = this;
        var oldAttack = attack;
        if (tellsAttacker || tellsTarget)
        {
            if (infoAE is null) _GenEffectInfo();
            info = infoAE!;
            MiniCopyTo(info);
        }
        if (tellsAttacker) fromUnit!.buffList.OnAttackOn(pick, attackFromPos, this, info, damageSource);
        if (tellsTarget && target.buffList.OnAttackBy(fromUnit, pick, attackFromPos, this, info, damageSource)) return null;
        if (info.attack > 0) return info;
        KestLog.Error($"info.attack<=0, oldAttack={Numbers.Text(oldAttack)},{NamesOfBuffs(fromUnit)}");
        return null;
    }

    /// <summary>For errors: one of them may have spoilt the record.</summary>
    internal static string NamesOfBuffs(Unit? unit) =>
        unit == null ? "" : string.Concat(unit.buffList.buffs.Select(buff => buff.buffName + ","));

    /// <summary>Like <see cref="Copy"/>, but into a record of the caller's, which is made the first time.</summary>
    internal AttackInfo CopyInto(ref AttackInfo? own)
    {
        own ??= new AttackInfo { isReused = true };
        CopyValuesTo(own);
        own.infoOrign = this;
        if (own.infoAE is { } effect) CopyValuesTo(effect);
        return own;
    }

    /// <summary>The record that a bullet may keep: this one, or a copy if this one is going to be filled anew.</summary>
    internal AttackInfo KeptIn(ref AttackInfo? own) => isReused ? CopyInto(ref own) : this;

    private void CopyValuesTo(AttackInfo dst)
    {
        MiniCopyTo(dst);
        dst.damageType = damageType;
        dst.damageMode = damageMode;
        dst.attackModeDesc = attackModeDesc;
        dst.hsType = hsType;
        dst.antiList = antiList;
        dst.dsc = dsc;
        dst.missileType = missileType;
        dst.isMissile = isMissile;
        dst.hitEffect = hitEffect;
        dst.aoeEffect = aoeEffect;
        dst.armorDestroyAddPercent = armorDestroyAddPercent;
        dst.targetLocked = targetLocked;
        dst.positionDest = positionDest;
        dst.srcPart = srcPart;
        dst.srcSkill = srcSkill;
        dst.srcBuff = srcBuff;
        dst.genericLevel = genericLevel;
    }
}
