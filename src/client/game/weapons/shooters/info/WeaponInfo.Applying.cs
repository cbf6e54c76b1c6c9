/*
 * Copies the statistics into the objects that fight with them and turns them into rows for the
 * player. Apply fills the AttackInfo first, then the Weapon, and ends with the damage figures.
 * ToInfoText shows those figures from the fields where CalDPS left them, so they are up to date
 * only after Apply. Distances depend on the unit and are therefore worked out in Apply, apart from
 * the plain copies.
 */
namespace Game;

/// <content>Hands the statistics to the weapon, to its attacks and to the texts about it.</content>
public sealed partial class WeaponInfo
{
    /// <summary>
    /// The SumChar calls stand ahead of every read of a total here. A new attribute that is summed
    /// this way belongs before the first ApplyTo.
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
        // ReloadFireDistance makes the same two distance calls again for a unit without copying
        // the other statistics, so a change to how distances are found has to be made in both
        // places.
        attackInfo.bulletDistance = GlobalCore.GetAttackDistance(bulletDistance, bulletDistance2Flag, unit);
        attackInfo.genericLevel = part.genericLevel;
        attackInfo.CalcF();
        ApplyTo(weapon);
        weapon.fireDistance = GlobalCore.GetAttackDistance(fireDistance, fireDistance2Flag, unit);
        // This comes last because it reads weapon.attackCount, which can depend on the
        // infoAttackCount that ApplyTo has just set. ImpulseMultiShooterRandom, for example,
        // multiplies it by its fire points: 3 strikes on 2 points count as 6.
        CalDPS(weapon);
    }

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
        // The weapon decides whether this figure matters: LanceShooter counts its fire points
        // instead.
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
        // A time of zero or less keeps the value that the weapon already has, while the fields
        // above are overwritten whatever they hold.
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
        if (RhythmRow() is { } rhythm) collector.Add(rhythm, less: false);
        if (weapon.attackCount > 1)
            collector.Add(new PartAttributeIntShow("AttackCount", weapon.attackCount, weapon.attackCountChar), less: false);
        // Without a chance of critical hits CalDPS gives their extra damage no share either, so
        // both rows are left out together.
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
    /// Shows the plain fireDistance with its fraction cut off, not the distance that
    /// GetAttackDistance returns for a unit.
    /// </summary>
    private PartAttributeIntShow fireDistanceRow => new("FireDistance", Numbers.Truncate(fireDistance), 0);

    /// <summary>
    /// The first match wins, so damageMode counts only for the DPC attack mode. Any other pair
    /// gives null, and ToInfoText then adds no row.
    /// </summary>
    private PartAttribute? RhythmRow() => (attackMode, damageMode) switch
    {
        (AttackMode.Normal, _) => new PartAttributeFloatWrapValue($"AttackModeDesc{attackModeDesc}", fireRateAttr, "CountPerSecond"),
        (AttackMode.Cooldown, _) => new PartAttributeFloatWrapValue("AttackModeDescCooldown", cooldownAttr, "SecondShort"),
        (AttackMode.DPC, DamageMode.DPC) =>
            new PartAttributeFloatWrapTwoValue("AttackModeDescDPC", durationAttr, cooldownAttr, "SecondShort"),
        _ => null,
    };
}
