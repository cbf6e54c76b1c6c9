/*
 * Hands attack and damage events to the script's functions of the same names. The attack hooks
 * pass their arguments on and, for an incoming attack, return the script's answer. The damage
 * hooks end in Change, which lets the script replace the amount through the ref parameter.
 * Arguments go in the order of the C# parameters, so changing that order changes what scripts
 * receive.
 */
namespace Game;

/// <content>Attacks and the damage that they do.</content>
public sealed partial class BuffLua
{
    public override void OnAttackOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) =>
        script.Cached().With(target, attackFromPos, info, infoAE).With(damageSource).Run();

    /// <summary>
    /// Unlike OnAttackOn, this one has an answer, which goes back to the caller unchanged. The
    /// attacker may be null, and the script must expect that.
    /// </summary>
    public override bool OnAttackBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource) =>
        script.Cached().With(attacker, target, attackFromPos).With(info, infoAE, damageSource).Result<bool>();

    /// <summary>
    /// If realDamageModify is 100 and the script returns 60, it becomes 60; if the script returns
    /// nothing, it stays 100.
    /// </summary>
    public override void OnDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) =>
        Change(script.Cached().With(target, attackFromPos, info), isCrit, realDamage, ref realDamageModify, damageSource);

    public override void OnShieldDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) =>
        Change(script.Cached().With(target, attackFromPos, info), isCrit, realDamage, ref realDamageModify, damageSource);

    public override void OnArmorDamageOn(
        TargetPick target, Vector3 attackFromPos, AttackInfo info, bool isCrit, int realDamage, ref int realDamageModify,
        IDamageSource? damageSource) =>
        Change(script.Cached().With(target, attackFromPos, info), isCrit, realDamage, ref realDamageModify, damageSource);

    /// <summary>
    /// The attacker comes before the target here, so a script can't share one argument list between
    /// this hook and OnDamageOn.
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
}
