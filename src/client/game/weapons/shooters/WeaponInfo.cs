/*
 * Turns the tables of a weapon and its bullet into the numbers that the weapon fires with and the
 * texts that describe it. Work is in two stages: LoadInfo or LoadInfoSimpleUnit reads what stays
 * fixed, and afterwards Load or LoadSimpleUnit reads the attributes anew on each recalculation.
 * The second stage depends on the damage type and firing mode found by the first. It ends in
 * Apply, which writes the totals to the AttackInfo and the Weapon and computes the damage figures
 * that ToInfoText shows.
 */
using System.Xml;

namespace Game;

/// <summary>The statistics of a weapon, read from its tables and raised by its part.</summary>
public sealed class WeaponInfo : AttackAttributes
{
    /// <summary>Shots a second up to which a weapon counts as slow, and as normal.</summary>
    private const float slowRate = 0.499f, normalRate = 1.499f;

    /// <summary>
    /// Shared by weapons with no bullet or an unknown one. Lookups in it find nothing and give
    /// their defaults, so it has to stay empty.
    /// </summary>
    private static readonly Param noBullet = [];

    public DamageType damageType;
    public DamageMode damageMode;

    /// <summary>Seconds between two ticks of sustained damage.</summary>
    public float dsc = AttackInfo.DEFAULT_DSC;

    /// <summary>
    /// The -1 in these three fields remains when neither the weapon's table nor its bullet gives a
    /// value.
    /// </summary>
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
        // The results go to the attack and the weapon, while the distances held here stay as read.
        // That is why this can be repeated whenever the unit changes its choice.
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
        // The order of the cases matters: the first keeps dsc of zero or less away from the
        // divisions, and a DPC weapon whose duration and cooldown are both 0 falls through to
        // uninterrupted damage. With attack 100, dsc 0.5, duration 2 and cooldown 3, it is 100 /
        // 0.5 * 2 / 5 = 80. A Normal weapon with attack 100 and 1.5 shots a second gets 150.
        var perSecond = Numbers.Truncate((attackMode, damageMode) switch
        {
            (_, DamageMode.DPC) when dsc <= 0 => 0,
            (AttackMode.DPC, DamageMode.DPC) when duration + cooldown > 0 => attack / dsc * duration / (duration + cooldown),
            (AttackMode.DPC or AttackMode.Normal, DamageMode.DPC) => attack / dsc,
            (AttackMode.Normal, DamageMode.Normal) => attack * fireRate,
            _ => 0,
        });
        // The share of critical hits grows ever more slowly with critProb and reaches one half
        // when critProb equals the factor. At that point 80 damage a second with 50 percent extra
        // critical damage becomes 80 + 80 * 0.5 * 0.5 = 100, and two attacks make 200.
        var critPart = (float)critProb / (AttackCalc.critProbFactor + critProb);
        dph = attack;
        dpsSingle = perSecond + Numbers.Truncate(perSecond * critAttackAddPercent / 100 * critPart);
        dps = attackCount * dpsSingle;
    }

    /// <summary>
    /// The count comes from the weapon and not from attackCountAttr, since the class of the weapon
    /// decides it: a WeaponDPC answers 1 whatever the table says.
    /// </summary>
    private void CalDPS(Weapon weapon) => CalDPS(
        attackMode, damageMode, attackAttr.total, weapon.attackCount, fireRateAttr.total, durationAttr.total, cooldownAttr.total, dsc,
        critProbAttr.total, critAttackAddPercentAttr.total, out dph, out dpsSingle, out dps);

    /// <summary>
    /// Last step of both loads. The sums come first because the two ApplyTo methods and CalDPS read
    /// the totals.
    /// </summary>
    private void Apply(AttackInfo attackInfo, Part part, Weapon weapon, Unit? unit)
    {
        attackAttr.SumChar();
        attackCountAttr.SumChar();
        critProbAttr.SumChar();
        critAttackAddPercentAttr.SumChar();
        fireRateAttr.SumChar();
        durationAttr.SumChar();
        cooldownAttr.SumChar();
        ApplyTo(attackInfo);
        attackInfo.bulletDistance = GlobalCore.GetAttackDistance(bulletDistance, bulletDistance2Flag, unit);
        attackInfo.genericLevel = part.genericLevel;
        // Called once the attack values, the bullet distance and the level are in place, so a new
        // input to the attack belongs above this line.
        attackInfo.CalcF();
        ApplyTo(weapon);
        weapon.fireDistance = GlobalCore.GetAttackDistance(fireDistance, fireDistance2Flag, unit);
        // Stays last because a weapon class can base its attackCount on the infoAttackCount that
        // was just stored.
        CalDPS(weapon);
    }

    /// <summary>
    /// The weapon keeps one AttackInfo across recalculations, so a value set here must be written
    /// without a condition, or that of the previous calculation would remain.
    /// </summary>
    private void ApplyTo(AttackInfo info)
    {
        antiListInfo.Apply(info.antiList);
        info.damageType = damageType;
        info.damageMode = damageMode;
        info.attackModeDesc = attackModeDesc;
        info.hsType = hsType;
        info.attack = attackAttr.total;
        info.dsc = dsc;
        info.aoeRadius = aoeRadius;
        info.defencePenetration = defencePenetration.total;
        info.armorPenetration = armorPenetration.total;
        info.resistancePenetration = resistancePenetration.total;
        info.critProb = critProbAttr.total;
        info.critAttackAddPercent = critAttackAddPercentAttr.total;
        info.hitStrengthAddPercent = hitStrengthAddPercent.total;
        info.armorDestroyAddPercent = armorDestroyAddPercent.total;
        info.armorIgnore = armorIgnore.value;
        info.shieldIgnore = shieldIgnore.value;
        info.dodgeIgnore = dodgeIgnore.value;
        info.shieldAbsorptivityIgnore = shieldAbsorptivityIgnore.value;
        info.armorDeflectionIgnore = armorDeflectionIgnore.value;
        (info.bulletSpeed, info.bulletRotateSpeed) = (bulletSpeed, bulletRotateSpeed);
        info.missileType = missileType;
        info.isMissile = isMissile;
        info.hitEffect = hitEffect;
        info.aoeEffect = aoeEffect;
        info.ignoreUnitType = ignoreUnitType;
    }

    private void ApplyTo(Weapon weapon)
    {
        weapon.bulletType = bulletType;
        weapon.infoAttackCount = attackCountAttr.total;
        weapon.cooldown = cooldownAttr.total;
        weapon.duration = durationAttr.total;
        weapon.fireRate = fireRateAttr.total;
        weapon.rotateSpeed = rotateSpeed;
        weapon.fireRotateStopCD = fireRotateStopCD;
        weapon.fireEffect = fireEffect;
        weapon.fireGuidingEffect = fireGuildingEffect;
        weapon.fireAudio = fireAudio;
        weapon.fireGuildingAudio = fireGuildingAudio;
        // A time of zero or less leaves the weapon's own value alone, which starts at 0.15.
        if (fireGuildingEffectTime > 0) weapon.fireGuildingEffectTime = fireGuildingEffectTime;
    }

    /// <summary>Adds the rows that tell of the weapon.</summary>
    public void ToInfoText(Weapon weapon, PartShowContentCollector collector, bool showFireDistance)
    {
        collector.Add(new PartAttributeTextDamageType(damageType), less: true);
        if (antiListInfo.anti.valid) collector.Add(antiListInfo.anti, less: false);
        collector.AddMainAttr(new PartAttributeIntShow("DPS", dps, 0));
        collector.AddMainAttr(new PartAttributeIntShow("DPH", dph, attackAttr.char_ + attackAttr.sp));
        collector.Add(attackAttr, less: false);
        // There is no rhythm row for a DPC weapon whose bullet has changed the damage mode to
        // something else.
        if (RhythmRow() is { } rhythm) collector.Add(rhythm, less: false);
        if (weapon.attackCount > 1)
            collector.Add(new PartAttributeIntShow("AttackCount", weapon.attackCount, weapon.attackCountChar), less: false);
        if (critProbAttr.total > 0)
        {
            collector.Add(critProbAttr, less: false);
            collector.Add(critAttackAddPercentAttr, less: false);
        }
        PartAttributeIntChar[] penetrations = [defencePenetration, armorPenetration, resistancePenetration];
        foreach (var penetration in penetrations)
            if (penetration.total > 0) collector.Add(penetration, less: false);
        if (showFireDistance) collector.Add(fireDistanceRow, less: false);
        PartAttributeBool[] flags = [armorIgnore, shieldIgnore, dodgeIgnore, armorDeflectionIgnore, shieldAbsorptivityIgnore];
        foreach (var flag in flags)
            if (flag.value) collector.Add(flag, less: false);
    }

    public string ToFireDistanceText() => fireDistanceRow.ToTextString();

    /// <summary>
    /// Shows the distance from the tables, without the choice that ReloadFireDistance makes for a
    /// unit. The fraction is cut off, so 120.7 is shown as 120.
    /// </summary>
    private PartAttributeIntShow fireDistanceRow => new("FireDistance", Numbers.Truncate(fireDistance), 0);

    /// <summary>
    /// A Normal weapon takes its label from attackModeDesc, for instance AttackModeDescSlow, so
    /// renaming a member of that enum changes the text key.
    /// </summary>
    private PartAttribute? RhythmRow() => (attackMode, damageMode) switch
    {
        (AttackMode.Normal, _) => new PartAttributeFloatWrapValue($"AttackModeDesc{attackModeDesc}", fireRateAttr, "CountPerSecond"),
        (AttackMode.Cooldown, _) => new PartAttributeFloatWrapValue("AttackModeDescCooldown", cooldownAttr, "SecondShort"),
        (AttackMode.DPC, DamageMode.DPC) =>
            new PartAttributeFloatWrapTwoValue("AttackModeDescDPC", durationAttr, cooldownAttr, "SecondShort"),
        _ => null,
    };

    /// <summary>The fixed part for the weapon of an assembled unit.</summary>
    public void LoadInfo(string partName, Weapon weapon)
    {
        // Has to come before Describe, which looks at the attackMode set in here.
        LoadFixed(weapon, PartDefine.GetInfo(partName));
        // The rate is that of the base table, before levels and bonuses, so an upgrade never moves
        // a weapon to another speed class. A rate of 0.4 is slow, 1 is normal and 2 is fast.
        var rate = KestXmlUtils.ReadAttrFloat(PartDefine.GetInfoAttrBase(partName), "fireRate", 0);
        attackModeDesc = Describe(rate < slowRate, rate < normalRate);
    }

    /// <summary>The fixed part for a simple unit, which is strong against ships of the next class.</summary>
    public void LoadInfoSimpleUnit(string unitName, Weapon weapon, DefenceType defenceType)
    {
        LoadFixed(weapon, SimpleUnitDefine.GetInfo(unitName, PartType.Weapon));
        var rate = KestXmlUtils.ReadAttrFloat(SimpleUnitDefine.GetInfoAttrBase(unitName, PartType.Weapon), "fireRate", 0);
        attackModeDesc = Describe(rate < slowRate, rate <= normalRate);
        // Real damage stands alone; a further flag would make it fail comparisons with
        // DamageType.Real.
        if (damageType == DamageType.Real) return;
        // The flag joins those already read: a Kinetic weapon on a Heavy unit ends with Kinetic
        // and AntiMiddle.
        damageType |= defenceType switch
        {
            DefenceType.Heavy => DamageType.AntiMiddle,
            DefenceType.Middle => DamageType.AntiLight,
            DefenceType.Light => DamageType.AntiHeavy,
            _ => 0,
        };
    }

    /// <summary>
    /// DPC and Cooldown weapons are named by their mode whatever their rate. Slow is tested before
    /// normal because a slow rate passes both tests.
    /// </summary>
    private AttackModeDesc Describe(bool isSlow, bool isNormal) => attackMode switch
    {
        AttackMode.DPC => AttackModeDesc.DPC,
        AttackMode.Cooldown => AttackModeDesc.Cooldown,
        _ when isSlow => AttackModeDesc.Slow,
        _ when isNormal => AttackModeDesc.Normal,
        _ => AttackModeDesc.Fast,
    };

    /// <summary>The weapon's table overrides that of its bullet.</summary>
    private void LoadFixed(Weapon weapon, XmlElement? e)
    {
        // Both modes start from the weapon's class. The bullet can replace the damage mode in
        // LoadAttack, but the attack mode stays.
        attackMode = weapon.attackMode;
        damageMode = weapon.defaulDamageMode;
        bulletType = KestXmlUtils.ReadAttrStr(e, "bullet", "");
        var bullet = bulletType == "" ? noBullet : InfoBullet.Get(bulletType)?.param ?? noBullet;
        LoadAttack(bullet, e);
        // Must precede LoadFire, which falls back on the bulletDistance read here.
        LoadFlight(bullet, e);
        LoadFire(bullet, e);
    }

    private void LoadAttack(Param bullet, XmlElement? e)
    {
        // The weapon's types replace those of the bullet and aren't merged with them: Kinetic in
        // the table and Energy on the bullet give Kinetic.
        damageType = KestXmlUtils.ReadAttrEnumCombin(e, "damageType", bullet.GetEnumCombin("damageType", damageType));
        // Real drops the types beside it, so Real with Kinetic becomes plain Real and gets no
        // Kinetic bonus in LoadTypeChar.
        if ((damageType & DamageType.Real) != 0) damageType = DamageType.Real;
        // Taken from the bullet alone, with the default of the weapon's class behind it. The
        // result selects the formula in CalDPS.
        damageMode = bullet.GetEnum("damageMode", damageMode);
        hitEffect = bullet.GetStr("hitEffect")!;
        aoeEffect = bullet.GetStr("aoeEffect")!;
        dsc = KestXmlUtils.ReadAttrFloat(e, "dsc", dsc);
        hsType = KestXmlUtils.ReadAttrEnum(e, "hsType", hsType);
        ignoreUnitType = KestXmlUtils.ReadAttrEnumCombin(e, "ignoreUnitType", ignoreUnitType);
        attackArc = KestXmlUtils.ReadAttrFloat(e, "bulletAttackArc", bullet.GetFloat("attackArc", attackArc));
    }

    private void LoadFlight(Param bullet, XmlElement? e)
    {
        missileType = KestXmlUtils.ReadAttrEnum(e, "missileType", bullet.GetEnum("missileType", missileType));
        // Either the bullet's flag or its name is enough. The test of the name heeds case, so a
        // bullet called MissileSmall counts by name and one called missileSmall doesn't.
        isMissile = bullet.GetBool("isMissile") || bulletType.StartsWith("Missile", StringComparison.Ordinal);
        // The lookup here and in the lines below goes from the weapon's table to the bullet, then
        // to the value that the field already holds.
        bulletSpeed = KestXmlUtils.ReadAttrFloat(e, "bulletSpeed", bullet.GetFloat("speed", bulletSpeed));
        bulletRotateSpeed = KestXmlUtils.ReadAttrFloat(e, "bulletRotateSpeed", bullet.GetFloat("rotateSpeed", bulletRotateSpeed));
        bulletDistance = KestXmlUtils.ReadAttrFloat(e, "bulletDistance", bullet.GetFloat("distance", bulletDistance));
        bulletDistance2Flag = KestXmlUtils.ReadAttrInt(e, "bulletDistance2Flag", bullet.GetInt("distance2Flag"));
    }

    private void LoadFire(Param bullet, XmlElement? e)
    {
        fireEffect = KestXmlUtils.ReadAttrStr(e, "fireEffect", bullet.GetStr("weaponFireEffect")!);
        fireGuildingEffect = KestXmlUtils.ReadAttrStr(e, "fireGuildingEffect", bullet.GetStr("weaponFireGuildingEffect")!);
        fireGuildingEffectTime = KestXmlUtils.ReadAttrFloat(e, "weaponFireGuildingEffectTime", fireGuildingEffectTime);
        // The time can have either of two attribute names, and this one wins. If the first says
        // 0.3 and this one is absent, 0.3 stays; if this one says 0.2, it is 0.2.
        fireGuildingEffectTime = KestXmlUtils.ReadAttrFloat(e, "fireGuildingEffectTime", fireGuildingEffectTime);
        fireAudio = KestXmlUtils.ReadAttrStr(e, "fireAudio", bullet.GetStr("weaponFireAudio")!);
        fireGuildingAudio = KestXmlUtils.ReadAttrStr(e, "fireGuildingAudio", bullet.GetStr("weaponFireGuildingAudio")!);
        fireRotateStopCD = KestXmlUtils.ReadAttrFloat(e, "fireRotateStopCD", bullet.GetFloat("weaponFireRotateStopCD", fireRotateStopCD));
        rotateSpeed = KestXmlUtils.ReadAttrFloat(e, "rotateSpeed", bullet.GetFloat("weaponRotateSpeed", rotateSpeed));
        fireDistance = KestXmlUtils.ReadAttrFloat(e, "fireDistance", bullet.GetFloat("weaponFireDistance"));
        fireDistance2Flag = KestXmlUtils.ReadAttrInt(e, "fireDistance2Flag", bullet.GetInt("weaponFireDistance2Flag"));
        // Without a fire distance of its own the weapon opens fire as far as its bullet flies: a
        // bulletDistance of 200 gives 200 here.
        if (fireDistance <= 0) fireDistance = bulletDistance;
    }

    /// <summary>The attributes of a part's weapon with all that adds to them.</summary>
    public void Load(Part part, Weapon weapon, Unit? unit, AttackInfo attackInfo)
    {
        // The damage type has to be final by now, because the anti list starts from it and the
        // type bonuses in LoadChar test it.
        antiListInfo.LoadBase(damageType);
        antiListInfo.LoadChar(part);
        LoadBase(part, PartDefine.GetInfoAttrBase(part.name), PartDefine.GetInfoAttrLevelUp(part.name),
            PartDefine.GetInfoAttrStarUp(part.name));
        // Only a unit with stat points adds to the attack here; a part without a unit, as when it
        // is merely shown, goes on without them.
        if (unit != null && unit.statPoint != null) attackAttr.LoadSpAttack(unit, damageType);
        LoadChar(part);
        Apply(attackInfo, part, weapon, unit);
    }

    /// <summary>Reads the values for a simple unit, which has no stat points.</summary>
    public void LoadSimpleUnit(string unitName, Weapon weapon, Unit unit, AttackInfo attackInfo)
    {
        // The caller must have set the weapon's part beforehand, as MC_CalAttributeAtUnit does.
        var part = weapon.part;
        antiListInfo.LoadBase(damageType);
        antiListInfo.LoadCharSimpleUnit(part, damageType);
        LoadBase(
            part, SimpleUnitDefine.GetInfoAttrBase(unitName, PartType.Weapon),
            SimpleUnitDefine.GetInfoAttrLevelUp(unitName, PartType.Weapon),
            SimpleUnitDefine.GetInfoAttrStarUp(unitName, PartType.Weapon));
        LoadChar(part);
        Apply(attackInfo, part, weapon, unit);
    }

    private void LoadBase(Part part, XmlElement? e_base, XmlElement? e_levelup, XmlElement? e_starup)
    {
        // Without a base table the attributes keep the values they have, and the steps after this
        // one still run.
        if (e_base is null) return;
        attackAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        fireRateAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        durationAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        cooldownAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        attackCountAttr.LoadBase(part, e_base, e_levelup, e_starup, 1);
        critProbAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        critAttackAddPercentAttr.LoadBase(part, e_base, e_levelup, e_starup, 0);
        // Adds to what LoadBase has just put into base_, so it can't move above that call. A table
        // value of 20 gives 20 plus the default.
        critAttackAddPercentAttr.base_ += AttackCalc.defaultCritAttackAddPercent;
        aoeRadius = KestXmlUtils.ReadAttrFloat(e_base, "aoeRadius", 0);
    }

    private void LoadChar(Part part)
    {
        // Attack comes first in a method of its own because its bonuses depend on the weapon's
        // size, mode and damage types.
        LoadAttackChar(part);
        attackCountAttr.LoadChar(part, CharType.WeaponAttackCountAdd);
        critProbAttr.LoadChar(part, CharType.WeaponCritProbAdd);
        critAttackAddPercentAttr.LoadChar(part, CharType.WeaponCritAttackAddPercent);
        fireRateAttr.LoadChar(part, CharType.WeaponRateAdd, CharType.WeaponRateAddPercent);
        durationAttr.LoadChar(part, CharType.WeaponDurationAdd, CharType.WeaponDurationAddPercent);
        cooldownAttr.LoadChar(part, CharType.WeaponCooldownReduce, CharType.WeaponCooldownReducePercent);
        defencePenetration.LoadChar(part, CharType.WeaponDefencePenetrate);
        armorPenetration.LoadChar(part, CharType.WeaponArmorPenetrate);
        resistancePenetration.LoadChar(part, CharType.WeaponResistancePenetrate);
        hitStrengthAddPercent.LoadChar(part, CharType.WeaponHitStrengthAddPercent);
        backHitCrit.LoadChar(part, CharType.WeaponBackHitCrit);
        backHitCritAttackAddPercent.LoadChar(part, CharType.WeaponBackHitCritAttackAddPercent);
        armorDestroyAddPercent.LoadChar(part, CharType.WeaponArmorDestroyAddPercent);
        LoadFlag(armorIgnore, part, CharType.WeaponArmorIgnore);
        LoadFlag(shieldIgnore, part, CharType.WeaponShieldIgnore);
        LoadFlag(dodgeIgnore, part, CharType.WeaponDodgeIgnore);
        LoadFlag(armorDeflectionIgnore, part, CharType.WeaponArmorDeflectionIgnore);
    }

    /// <summary>
    /// Clearing first drops what an earlier recalculation found, so a flag goes out again when the
    /// part has lost the source of it.
    /// </summary>
    private static void LoadFlag(PartAttributeBool flag, Part part, CharType type)
    {
        flag.Clear();
        flag.LoadChar(part, type);
    }

    /// <summary>What adds to the attack: for all weapons, for those of the size, of the firing mode and of the damage types.</summary>
    private void LoadAttackChar(Part part)
    {
        // LoadChar opens the sum for the attack and the AddChar calls below and in LoadTypeChar
        // add to it, so it must stay first.
        attackAttr.LoadChar(part, CharType.WeaponAttackAdd, CharType.WeaponAttackAddPercent);
        if (part.partSub == PartSub.WeaponHeavy)
            attackAttr.AddChar(part, CharType.WeaponHeavyAttackAdd, CharType.WeaponHeavyAttackAddPercent);
        if (part.partSub == PartSub.WeaponLight)
            attackAttr.AddChar(part, CharType.WeaponLightAttackAdd, CharType.WeaponLightAttackAddPercent);
        // Computes the bonus by its distance from Fast: Fast itself gives 0 and thus
        // WeaponFastAttackAddPercent. This needs both enums to list the modes in the same order
        // without gaps, so inserting or moving a member in one of them picks wrong bonuses.
        if (attackModeDesc != AttackModeDesc._None)
            attackAttr.AddChar(part, CharType.None, CharType.WeaponFastAttackAddPercent + (attackModeDesc - AttackModeDesc.Fast));
        // Clears the flag once, before the typed sources below get their chance to set it.
        LoadFlag(shieldAbsorptivityIgnore, part, CharType.WeaponShieldAbsorptivityIgnore);
        LoadTypeChar(part, DamageType.Kinetic, CharType.WeaponKineticAttackAddPercent, CharType.WeaponKineticShieldAbsorptivityIgnore);
        LoadTypeChar(part, DamageType.Energy, CharType.WeaponEnergyAttackAddPercent, CharType.WeaponEnergyShieldAbsorptivityIgnore);
        LoadTypeChar(part, DamageType.Explosive, CharType.WeaponExplosiveAttackAddPercent,
            CharType.WeaponExplosiveShieldAbsorptivityIgnore);
        LoadTypeChar(part, DamageType.Particle, CharType.WeaponParticleAttackAddPercent, CharType.WeaponParticleShieldAbsorptivityIgnore);
        LoadTypeChar(part, DamageType.Quantum, CharType.WeaponQuantumAttackAddPercent, CharType.WeaponQuantumShieldAbsorptivityIgnore);
    }

    private void LoadTypeChar(Part part, DamageType type, CharType attackPercent, CharType ignoresAbsorptivity)
    {
        // Tests one bit of the combination, so a weapon with Kinetic and Energy passes twice and
        // receives both bonuses.
        if ((damageType & type) == 0) return;
        attackAttr.AddChar(part, CharType.None, attackPercent);
        // Loaded without clearing, unlike in LoadFlag, because a clear would wipe out what the
        // general source or a previous damage type has set.
        shieldAbsorptivityIgnore.LoadChar(part, ignoresAbsorptivity);
    }
}
