/*
 * Records attacks on a unit, so that tests can ask who hit it, when, and whether by weapon or by
 * skill; On attaches it and returns the instance whose hits the test reads.
 */
namespace ClientTests;

/// <summary>A buff that notes each attack on its unit.</summary>
internal sealed class HitWatch : Buff
{
    internal readonly List<(Unit? attacker, bool isOfWeapon, bool isOnShield, float time)> hits = [];

    internal static HitWatch On(Unit unit)
    {
        var watch = (HitWatch)CreateAndAdd<HitWatch>(unit, null, nameof(HitWatch), BuffGetMode.Special)!;
        // Empties the list in case the buff handed back has served before.
        watch.hits.Clear();
        return watch;
    }

    protected override void OnNew() => attackByEffect = true;
    protected override void OnInit() => duration = 9999;

    public override bool OnAttackBy(
        Unit? attacker, TargetPick target, Vector3 attackFromPos, AttackInfo info, AttackInfo infoAE, IDamageSource? damageSource)
    {
        hits.Add((attacker, info.srcSkill is null, target.shield != null, Time.now));
        return false;
    }
}
