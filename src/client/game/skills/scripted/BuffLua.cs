/*
 * Forwards the hooks of a buff to a script object, so that the buff's behaviour can be written in
 * Lua. The constructor creates the object for the named class, each hook starts a call on it, adds
 * its arguments with With, and ends in Run or Result. Hooks of damage and healing end in Change
 * instead, which writes the script's number back through a ref parameter. The script object lives
 * as long as this buff object, through OnFree and a new OnInit, until OnDelete disposes it.
 */
using KestLua;

namespace Game;

/// <summary>A buff whose hooks are the functions of the same names in a script's object.</summary>
public sealed class BuffLua : Buff
{
    /// <summary>
    /// Made once in the constructor and disposed in OnDelete. Its table can be null when no script
    /// object could be created.
    /// </summary>
    private readonly ScriptObject script;

    /// <summary>
    /// The name of the script class decides the behaviour; a failure to create its object doesn't
    /// throw here but shows as a null table.
    /// </summary>
    public BuffLua(string clazz)
    {
        script = new ScriptObject(this, ScriptClass.CreateObject("Buff", clazz));
        if (script.table is not null) return;
        // Looks the class up again only to find out whether the failure deserves a message. A
        // missing client or Lua state gives null, which using accepts, and otherwise the table
        // reference is released when the constructor ends.
        using var scriptClass = KestLuaClient.instance.Living()?.lua?.GetTable(clazz);
        // Comparing with true also covers a null class. So the error is logged only if the class
        // exists and has a New function, yet no object came of it; an unknown name passes without
        // a message from here.
        if (scriptClass?.HasFunction("New") == true) KestLog.Error("BuffLua:tableObject == null, maybe lua name is wrong: " + clazz);
    }

    /// <summary>
    /// Null when the script object wasn't created, so callers have to check.
    /// </summary>
    public override LuaTable? lua => script.table;

    /// <summary>The script's object of the skill that gave it.</summary>
    public LuaTable? srcSkillLua => (srcSkill as SkillLua)?.lua;

    protected override void OnNew() => script.Begin().Run();
    protected override void OnInit() => script.Begin().Run();
    protected override void OnStart() => script.Begin().Run();
    protected override void OnUpdate() => script.Cached().Run();
    protected override void OnRefresh() => script.Begin().Run();
    /// <summary>
    /// The reason is handed over so that a script can tell one kind of ending from another.
    /// </summary>
    protected override void OnCancel(BuffCancelReason reason) => script.Begin().With(reason).Run();
    /// <summary>
    /// Leaves the script object alive; only OnDelete disposes it.
    /// </summary>
    protected override void OnFree() => script.Begin().Run();

    protected override void OnDelete()
    {
        // The script's own hook must run before the disposal, as it needs the object. The using
        // statement disposes it even if the hook throws.
        using (script) script.Begin().Run();
    }

    /// <summary>
    /// No result is read: a script changes the attack by writing to buffedInfo, and has orignInfo
    /// to measure percentages on.
    /// </summary>
    public override void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo) => script.Cached().With(orignInfo, buffedInfo).Run();
    /// <summary>
    /// Gets a single info, so there is no untouched copy among the arguments to compare with.
    /// </summary>
    public override void OnCalcSkillAttackInfo(AttackInfo info) => script.Cached().With(info).Run();
    public override void OnCalcSkillMedicInfo(MedicInfo info) => script.Cached().With(info).Run();
    public override void OnFire(Weapon weapon, bool sustained, bool startOrEnd) =>
        script.Cached().With(weapon, sustained, startOrEnd).Run();
    public override void OnSkillCast(Skill skill) => script.Cached().With(skill).Run();
    public override void OnDie() => script.Begin().Run();
    public override void OnShieldDestroy() => script.Begin().Run();
    public override void OnShieldRecovery() => script.Begin().Run();
    public override void OnArmorDestroy(Armor armor, PartSub slot) => script.Begin().With(armor, slot).Run();
    /// <summary>
    /// The script's answer goes straight back to the caller, which makes this the one hook about
    /// destruction here that returns something.
    /// </summary>
    public override bool OnDyingCheck() => script.Begin().Result<bool>();
    /// <summary>
    /// The method name is only the first argument. The script's Call function receives it and has
    /// to choose what to do.
    /// </summary>
    public override void Call(string method, object? data) => script.Cached().With(method, data).Run();
    /// <summary>
    /// Like Call, but hands back what the script returns, which may be null.
    /// </summary>
    public override object? Invoke(string method, object? data) => script.Cached().With(method, data).Result<object>();

    /// <summary>Ends a call with the arguments that all hooks of damage and healing have; its result is the amount to apply.</summary>
    private static void Change<T>(LuaCall call, bool isCrit, int amount, ref int amountToApply, T source) =>
        amountToApply = call.With(isCrit, amount, amountToApply, source).Result<int?>() ?? amountToApply;

    /// <summary>
    /// The second With only continues the argument list; the source comes last, as in the C#
    /// signature.
    /// </summary>
    public override void OnAttackOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) =>
        script.Cached().With(target, attackFromPos, info, infoAE).With(damageSource).Run();

    /// <summary>
    /// Returns the script's answer to an incoming attack. The attacker may be null and is still
    /// passed, so the later arguments keep their places.
    /// </summary>
    public override bool OnAttackBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) =>
        script.Cached().With(attacker, target, attackFromPos).With(info, infoAE, damageSource).Result<bool>();

    /// <summary>
    /// Change adds isCrit, realDamage, realDamageModify and the source after these three arguments.
    /// With realDamage 100 and realDamageModify 80, a script that returns 30 leaves 30, one that
    /// returns 0 leaves 0, and one that returns nothing leaves 80. Zero is a real result, not a
    /// missing one.
    /// </summary>
    public override void OnDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) =>
        Change(script.Cached().With(target, attackFromPos, info), isCrit, realDamage, ref realDamageModify, damageSource);

    /// <summary>
    /// A function of its own for shields, so a script can treat their damage differently from that
    /// of the hull.
    /// </summary>
    public override void OnShieldDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) =>
        Change(script.Cached().With(target, attackFromPos, info), isCrit, realDamage, ref realDamageModify, damageSource);

    public override void OnArmorDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) =>
        Change(script.Cached().With(target, attackFromPos, info), isCrit, realDamage, ref realDamageModify, damageSource);

    /// <summary>
    /// Seen from the unit that is hit: the attacker, possibly null, goes first and moves the other
    /// arguments one place on.
    /// </summary>
    public override void OnDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) =>
        Change(script.Cached().With(attacker, target, attackFromPos, info), isCrit, realDamage, ref realDamageModify, damageSource);

    public override void OnShieldDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) =>
        Change(script.Cached().With(attacker, target, attackFromPos, info), isCrit, realDamage, ref realDamageModify, damageSource);

    public override void OnArmorDamageBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) =>
        Change(script.Cached().With(attacker, target, attackFromPos, info), isCrit, realDamage, ref realDamageModify, damageSource);

    /// <summary>
    /// The name is given because the script's function carries a prefix that the C# hook lacks. If
    /// the two don't match, the script's function isn't the one called.
    /// </summary>
    public override bool OnDispelBuffCheck(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnDispelBuffCheck").With(caster, casterFromPos, gainType, getModeMask).With(time, damageSource).Result<bool>();

    /// <summary>
    /// Runs with the list of dispelled buffs, which the check doesn't get.
    /// </summary>
    public override void OnDispelBuffOn(
        Unit target, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource) =>
        script.Cached("funcOnDispelBuffOn").With(target, casterFromPos, gainType, getModeMask).With(time, dispelled, damageSource).Run();

    public override void OnDispelBuffBy(
        Unit caster, Vector3 casterFromPos, BuffGainType gainType, BuffGetMode getModeMask, float time, List<Buff> dispelled,
        IDamageSource? damageSource) =>
        script.Cached("funcOnDispelBuffBy").With(caster, casterFromPos, gainType, getModeMask).With(time, dispelled, damageSource).Run();

    /// <summary>
    /// Returns the script's answer; the hooks for the outcome, which follow, can't return one.
    /// </summary>
    public override bool OnForbidSkillCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidSkillCheck").With(caster, casterFromPos, time, damageSource).Result<bool>();

    /// <summary>
    /// The interrupted skills come fourth and push the source to fifth place.
    /// </summary>
    public override void OnForbidSkillOn(
        Unit target, Vector3 casterFromPos, float time, List<Skill> interrupted, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidSkillOn").With(target, casterFromPos, time, interrupted).With(damageSource).Run();

    public override void OnForbidSkillBy(
        Unit caster, Vector3 casterFromPos, float time, List<Skill> interrupted, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidSkillBy").With(caster, casterFromPos, time, interrupted).With(damageSource).Run();

    /// <summary>
    /// Differs from the check for skills only in the function that it names.
    /// </summary>
    public override bool OnForbidMoveCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMoveCheck").With(caster, casterFromPos, time, damageSource).Result<bool>();

    public override void OnForbidMoveOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMoveOn").With(target, casterFromPos, time, damageSource).Run();

    public override void OnForbidMoveBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMoveBy").With(caster, casterFromPos, time, damageSource).Run();

    public override bool OnForbidMedicCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMedicCheck").With(caster, casterFromPos, time, damageSource).Result<bool>();

    public override void OnForbidMedicOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMedicOn").With(target, casterFromPos, time, damageSource).Run();

    public override void OnForbidMedicBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidMedicBy").With(caster, casterFromPos, time, damageSource).Run();

    public override bool OnForbidWeaponCheck(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidWeaponCheck").With(caster, casterFromPos, time, damageSource).Result<bool>();

    public override void OnForbidWeaponOn(Unit target, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidWeaponOn").With(target, casterFromPos, time, damageSource).Run();

    public override void OnForbidWeaponBy(Unit caster, Vector3 casterFromPos, float time, IDamageSource? damageSource) =>
        script.Cached("funcOnForbidWeaponBy").With(caster, casterFromPos, time, damageSource).Run();

    /// <summary>
    /// Both infos are passed as objects and no result is read.
    /// </summary>
    public override void OnMedicStartOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect, IMedicSource? medicSource) =>
        script.Cached().With(target, medicFromPos, info, infoEffect).With(medicSource).Run();

    /// <summary>
    /// Works like the damage hooks: realMedicHp 40 and realMedicHpModify 40 with a script result of
    /// 10 leave 10 to restore, and no result leaves 40.
    /// </summary>
    public override void OnUnitMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(target, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);

    public override void OnShieldMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(target, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);

    public override void OnArmorMedicOn(
        Unit target, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(target, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);

    /// <summary>
    /// The caster may be null, but still fills the first place.
    /// </summary>
    public override void OnMedicStartBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, MedicInfo infoEffect, IMedicSource? medicSource) =>
        script.Cached().With(caster, medicFromPos, info, infoEffect).With(medicSource).Run();

    /// <summary>
    /// The script's number is written to realMedicHpModify, while realMedicHp stays as it came.
    /// </summary>
    public override void OnUnitMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(caster, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);

    public override void OnShieldMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(caster, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);

    public override void OnArmorMedicBy(
        Unit? caster, Vector3 medicFromPos, MedicInfo info, bool isCrit, int realMedicHp, ref int realMedicHpModify,
        IMedicSource? medicSource) =>
        Change(script.Cached().With(caster, medicFromPos, info), isCrit, realMedicHp, ref realMedicHpModify, medicSource);
}
