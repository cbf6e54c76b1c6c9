/*
 * Passes what happens to a unit on to its buffs: a public method packs its arguments into a tuple
 * and hands them to Tell for plain notices, Ask for yes-or-no questions, or Change for an amount
 * the buffs may alter in turn. Where a family of hooks has a flag on the list, that flag is tested
 * first, so an event no buff cares about costs neither a snapshot nor a call. Recalc gathers these
 * flags from the buffs, so they are only as fresh as its last run. The flags belong to the whole
 * list: once one buff raises a flag, buffs without it are called too. The lambdas are static and
 * get their data through the tuple, which spares a closure per event.
 */
namespace Game;

/// <content>What the buffs hear: hits, heals, control effects, and what else happens to the unit and around it.</content>
public sealed partial class BuffList
{
    /// <summary>However many buffs weaken an attack, this part of it stays.</summary>
    private const float attackFloor = 0.05f;

    /// <summary>
    /// The buffs change buffedInfo in place, one after the other, while orignInfo gives them the
    /// values to measure against. No family flag guards this, so it reaches the buffs on each
    /// calculation.
    /// </summary>
    public void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo)
    {
        Tell((orignInfo, buffedInfo), static (buff, a) => buff.OnCalcAttackInfo(a.orignInfo, a.buffedInfo));
        // Has to come after the hooks, since only then is the sum of all weakening known. Applied
        // earlier, a later buff could still push the attack below the floor.
        KeepFloor(orignInfo, buffedInfo);
    }

    /// <summary>
    /// Here the info carries its own starting values in infoOrign. When that is null there is
    /// nothing to take a share of, and KeepFloor falls back to a minimum of 1.
    /// </summary>
    public void OnCalcSkillAttackInfo(AttackInfo info)
    {
        Tell(info, static (buff, info) => buff.OnCalcSkillAttackInfo(info));
        KeepFloor(info.infoOrign, info);
    }

    /// <summary>
    /// Raises a too low attack and never lowers one. It writes into the buffedInfo object itself,
    /// so the caller sees the result without a return value.
    /// </summary>
    private static void KeepFloor(AttackInfo? orignInfo, AttackInfo buffedInfo)
    {
        // With an original attack of 1000 the floor is 50: a buffed attack of 20 becomes 50, while
        // 80 stays 80. Without an original, 0 or a negative attack becomes 1.
        if (orignInfo is null) buffedInfo.attack = Math.Max(1, buffedInfo.attack);
        else if (orignInfo.attack * attackFloor > buffedInfo.attack) buffedInfo.attack = Numbers.Truncate(orignInfo.attack * attackFloor);
    }

    /// <summary>
    /// Unlike the attack calculations, no floor follows, so whatever the buffs leave in the info
    /// stands.
    /// </summary>
    public void OnCalcSkillMedicInfo(MedicInfo info) => Tell(info, static (buff, info) => buff.OnCalcSkillMedicInfo(info));

    /// <summary>
    /// Both bools travel in the tuple because the static lambda can't capture them.
    /// </summary>
    public void OnFire(Weapon weapon, bool sustained, bool startOrEnd) =>
        Tell((weapon, sustained, startOrEnd), static (buff, a) => buff.OnFire(a.weapon, a.sustained, a.startOrEnd));

    /// <summary>
    /// Fire, cast, death, shield and armor notices have no family flag; an empty list is their only
    /// shortcut, taken inside Tell.
    /// </summary>
    public void OnSkillCast(Skill skill) => Tell(skill, static (buff, skill) => buff.OnSkillCast(skill));
    /// <summary>
    /// The 0 only fills the argument slot that Tell demands; the hook ignores it.
    /// </summary>
    public void OnDie() => Tell(0, static (buff, _) => buff.OnDie());
    /// <summary>
    /// Ask doesn't stop at the first yes, so each buff in the snapshot is asked and side effects of
    /// later hooks still happen. A hook that throws counts as a no.
    /// </summary>
    public bool OnDyingCheck() => Ask(0, static (buff, _) => buff.OnDyingCheck());
    public void OnShieldDestroy() => Tell(0, static (buff, _) => buff.OnShieldDestroy());
    public void OnShieldRecovery() => Tell(0, static (buff, _) => buff.OnShieldRecovery());
    /// <summary>
    /// The same armor object goes to each buff, so a change one hook makes to it is seen by the
    /// next.
    /// </summary>
    public void OnArmorDestroy(Armor armor, PartSub slot) => Tell((armor, slot), static (buff, a) => buff.OnArmorDestroy(a.armor, a.slot));

    /// <summary>
    /// Two gates: some buff in the list must use the family, and this attack must allow such
    /// effects. An attack with triggerAttackOnEffect off passes silently even when buffs are
    /// listening. It guards the attack notice and the three damage hooks of the dealing side.
    /// </summary>
    private bool HearsAttackOn(AttackInfo info) => hasAttackOnEffect && info.triggerAttackOnEffect;
    /// <summary>
    /// The same pair of gates for the receiving side, with its own flags, so one attack can be
    /// heard by one side and not the other.
    /// </summary>
    private bool HearsAttackBy(AttackInfo info) => hasAttackByEffect && info.triggerAttackByEffect;

    /// <summary>
    /// In the On hooks the unit of this list is the one acting, and the other side comes in as
    /// target.
    /// </summary>
    public void OnAttackOn(TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource)
    {
        if (HearsAttackOn(info))
            Tell((target, attackFromPos, info, infoAE, damageSource), static (buff, a) =>
                buff.OnAttackOn(a.target, a.attackFromPos, a.info, a.infoAE, a.damageSource));
    }

    /// <summary>
    /// In the By hooks the unit of this list is the one acted upon. A closed gate gives false, the
    /// same answer as when all buffs say no. The attacker may be null, so hooks can't rely on one.
    /// </summary>
    public bool OnAttackBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) =>
        HearsAttackBy(info) && Ask((attacker, target, attackFromPos, info, infoAE, damageSource), static (buff, a) =>
            buff.OnAttackBy(a.attacker, a.target, a.attackFromPos, a.info, a.infoAE, a.damageSource));

    /// <summary>
    /// realDamage is the same for each buff, while realDamageModify is handed on from one to the
    /// next. If both start at 100 and the first buff takes off 30, the second sees 100 and 70. The
    /// caller must set realDamageModify beforehand, since a closed gate leaves it untouched.
    /// </summary>
    public void OnDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackOn(info))
            Change(ref realDamageModify, (target, attackFromPos, info, isCrit, realDamage, damageSource), static (buff, ref damage, a) =>
                buff.OnDamageOn(a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    /// <summary>
    /// Shares its gate with unit and armor damage, so a buff can't switch on shield hooks alone;
    /// one that wants only these must leave the other hooks without effect.
    /// </summary>
    public void OnShieldDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackOn(info))
            Change(ref realDamageModify, (target, attackFromPos, info, isCrit, realDamage, damageSource), static (buff, ref damage, a) =>
                buff.OnShieldDamageOn(a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    /// <summary>
    /// The order of the buffs in the list decides the outcome when one adds and another multiplies,
    /// because each works on the amount the former left.
    /// </summary>
    public void OnArmorDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackOn(info))
            Change(ref realDamageModify, (target, attackFromPos, info, isCrit, realDamage, damageSource), static (buff, ref damage, a) =>
                buff.OnArmorDamageOn(a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    /// <summary>
    /// When a hook throws, the error is reported and the next buff goes on with the amount as it
    /// stood at that moment, including what the failed hook had already written.
    /// </summary>
    public void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackBy(info))
            Change(ref realDamageModify, (attacker, target, attackFromPos, info, isCrit, realDamage, damageSource),
                static (buff, ref damage, a) =>
                buff.OnDamageBy(a.attacker, a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    /// <summary>
    /// The amount is passed by reference through Change down to the hook, so the caller's own
    /// variable holds the final value on return.
    /// </summary>
    public void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackBy(info))
            Change(ref realDamageModify, (attacker, target, attackFromPos, info, isCrit, realDamage, damageSource),
                static (buff, ref damage, a) =>
                buff.OnShieldDamageBy(a.attacker, a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    /// <summary>
    /// Nothing here limits the amount; the buffs may take it below 0 or above realDamage.
    /// </summary>
    public void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource)
    {
        if (HearsAttackBy(info))
            Change(ref realDamageModify, (attacker, target, attackFromPos, info, isCrit, realDamage, damageSource),
                static (buff, ref damage, a) =>
                buff.OnArmorDamageBy(a.attacker, a.target, a.attackFromPos, a.info, a.isCrit, a.realDamage, ref damage, a.damageSource));
    }

    /// <summary>
    /// One flag, hasDispelBuffEffect, covers this question and both notices below. Without it the
    /// answer is false and no buff is asked.
    /// </summary>
    public bool OnDispelBuffCheck(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, IDamageSource? damageSource) =>
        hasDispelBuffEffect && Ask((caster, casterFromPos, gainType, getModeMask, time, damageSource), static (buff, a) =>
            buff.OnDispelBuffCheck(a.caster, a.casterFromPos, a.gainType, a.getModeMask, a.time, a.damageSource));

    /// <summary>
    /// All buffs get the same dispelled list. If it came from Dispel, it is refilled by the next
    /// dispel on that BuffList, so a hook that needs the buffs later has to copy them.
    /// </summary>
    public void OnDispelBuffOn(
        Unit target, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource)
    {
        if (hasDispelBuffEffect)
            Tell((target, casterFromPos, gainType, getModeMask, time, dispelled, damageSource), static (buff, a) =>
                buff.OnDispelBuffOn(a.target, a.casterFromPos, a.gainType, a.getModeMask, a.time, a.dispelled, a.damageSource));
    }

    /// <summary>
    /// The receiving side of a dispel; a buff that has left the list before this call isn't in the
    /// snapshot and doesn't hear of it.
    /// </summary>
    public void OnDispelBuffBy(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource)
    {
        if (hasDispelBuffEffect)
            Tell((caster, casterFromPos, gainType, getModeMask, time, dispelled, damageSource), static (buff, a) =>
                buff.OnDispelBuffBy(a.caster, a.casterFromPos, a.gainType, a.getModeMask, a.time, a.dispelled, a.damageSource));
    }

    /// <summary>
    /// Asks without changing anything itself: the answer goes back to the caller, which has to act
    /// on it.
    /// </summary>
    public bool OnForbidSkillCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        hasForbidSkillEffect && Ask((caster, casterFromPos, time, damageSource), static (buff, a) =>
            buff.OnForbidSkillCheck(a.caster, a.casterFromPos, a.time, a.damageSource));

    /// <summary>
    /// The interrupted list is one shared object, so a hook that alters it alters it for the buffs
    /// after it and for the caller.
    /// </summary>
    public void OnForbidSkillOn(Unit target, Vector3 casterFromPos, float time, List<Skill> interrupted, IDamageSource? damageSource)
    {
        if (hasForbidSkillEffect)
            Tell((target, casterFromPos, time, interrupted, damageSource), static (buff, a) =>
                buff.OnForbidSkillOn(a.target, a.casterFromPos, a.time, a.interrupted, a.damageSource));
    }

    public void OnForbidSkillBy(Unit caster, Vector3 casterFromPos, float time, List<Skill> interrupted, IDamageSource? damageSource)
    {
        if (hasForbidSkillEffect)
            Tell((caster, casterFromPos, time, interrupted, damageSource), static (buff, a) =>
                buff.OnForbidSkillBy(a.caster, a.casterFromPos, a.time, a.interrupted, a.damageSource));
    }

    /// <summary>
    /// The flag haForbidsMoveEffect is gathered from forbidMoveEffect of the buffs; search for both
    /// spellings when changing it.
    /// </summary>
    public bool OnForbidMoveCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        haForbidsMoveEffect && Ask((caster, casterFromPos, time, damageSource), static (buff, a) =>
            buff.OnForbidMoveCheck(a.caster, a.casterFromPos, a.time, a.damageSource));

    /// <summary>
    /// The time is passed by value, so a hook can read how long the effect lasts but can't lengthen
    /// or shorten it here.
    /// </summary>
    public void OnForbidMoveOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (haForbidsMoveEffect)
            Tell((target, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidMoveOn(a.target, a.casterFromPos, a.time, a.damageSource));
    }

    public void OnForbidMoveBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (haForbidsMoveEffect)
            Tell((caster, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidMoveBy(a.caster, a.casterFromPos, a.time, a.damageSource));
    }

    /// <summary>
    /// Healing bans have a flag apart from the heal hooks, so a buff that listens to heals doesn't
    /// hear of bans unless hasForbidMedicEffect is up as well.
    /// </summary>
    public bool OnForbidMedicCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        hasForbidMedicEffect && Ask((caster, casterFromPos, time, damageSource), static (buff, a) =>
            buff.OnForbidMedicCheck(a.caster, a.casterFromPos, a.time, a.damageSource));

    public void OnForbidMedicOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (hasForbidMedicEffect)
            Tell((target, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidMedicOn(a.target, a.casterFromPos, a.time, a.damageSource));
    }

    public void OnForbidMedicBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (hasForbidMedicEffect)
            Tell((caster, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidMedicBy(a.caster, a.casterFromPos, a.time, a.damageSource));
    }

    /// <summary>
    /// As with the other bans, a single yes among the buffs is enough for true, and no later buff
    /// can take it back.
    /// </summary>
    public bool OnForbidWeaponCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        hasForbidWeaponEffect && Ask((caster, casterFromPos, time, damageSource), static (buff, a) =>
            buff.OnForbidWeaponCheck(a.caster, a.casterFromPos, a.time, a.damageSource));

    public void OnForbidWeaponOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (hasForbidWeaponEffect)
            Tell((target, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidWeaponOn(a.target, a.casterFromPos, a.time, a.damageSource));
    }

    public void OnForbidWeaponBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource)
    {
        if (hasForbidWeaponEffect)
            Tell((caster, casterFromPos, time, damageSource), static (buff, a) =>
                buff.OnForbidWeaponBy(a.caster, a.casterFromPos, a.time, a.damageSource));
    }

    /// <summary>
    /// Mirrors the attack gates for heals: a buff must use the family and the heal itself must
    /// allow such effects.
    /// </summary>
    private bool HearsMedicOn(MedicInfo info) => hasMedicOnEffect && info.triggerMedicOnEffect;
    private bool HearsMedicBy(MedicInfo info) => hasMedicByEffect && info.triggerMedicByEffect;

    /// <summary>
    /// A notice without an amount; changing the healed points is left to the three hooks below that
    /// take realMedicHpModify.
    /// </summary>
    public void OnMedicStartOn(Unit target, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect, IMedicSource? medicSource)
    {
        if (HearsMedicOn(info))
            Tell((target, medicFromPos, info, infoEffect, medicSource), static (buff, a) =>
                buff.OnMedicStartOn(a.target, a.medicFromPos, a.info, a.infoEffect, a.medicSource));
    }

    /// <summary>
    /// The caster may be null on the receiving side, whereas the healing side always names a
    /// target.
    /// </summary>
    public void OnMedicStartBy(Unit? caster, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect, IMedicSource? medicSource)
    {
        if (HearsMedicBy(info))
            Tell((caster, medicFromPos, info, infoEffect, medicSource), static (buff, a) =>
                buff.OnMedicStartBy(a.caster, a.medicFromPos, a.info, a.infoEffect, a.medicSource));
    }

    /// <summary>
    /// realMedicHp stays fixed as the reference while realMedicHpModify runs through the buffs, the
    /// same scheme as for damage.
    /// </summary>
    public void OnUnitMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicOn(info))
            Change(ref realMedicHpModify, (target, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnUnitMedicOn(a.target, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }

    public void OnShieldMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicOn(info))
            Change(ref realMedicHpModify, (target, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnShieldMedicOn(a.target, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }

    public void OnArmorMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicOn(info))
            Change(ref realMedicHpModify, (target, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnArmorMedicOn(a.target, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }

    /// <summary>
    /// Gated by the receiver's flags, so the two sides of one heal can each alter the amount if the
    /// caller passes the same variable to both lists.
    /// </summary>
    public void OnUnitMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicBy(info))
            Change(ref realMedicHpModify, (caster, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnUnitMedicBy(a.caster, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }

    public void OnShieldMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicBy(info))
            Change(ref realMedicHpModify, (caster, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnShieldMedicBy(a.caster, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }

    /// <summary>
    /// Unit, shield and armor heals differ only in the hook they call; a new argument has to be
    /// added to the signature, the tuple and the lambda alike.
    /// </summary>
    public void OnArmorMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource)
    {
        if (HearsMedicBy(info))
            Change(ref realMedicHpModify, (caster, medicFromPos, info, isCrit, realMedicHp, medicSource), static (buff, ref hp, a) =>
                buff.OnArmorMedicBy(a.caster, a.medicFromPos, a.info, a.isCrit, a.realMedicHp, ref hp, a.medicSource));
    }
}
