/*
 * Answers the weapon contract with constants and empty update steps, so it is never ready, never
 * counts as attacking, and no update here touches fire mode or target.
 */
namespace Game;

/// <summary>A weapon that never fires.</summary>
public sealed class WeaponNone : Weapon
{
    public override bool isFireReady => false;
    public override bool isInAttacking => false;
    public override int attackCount => 1;
    public override int attackCountChar => 1;
    public override AttackMode attackMode => AttackMode.Normal;
    public override DamageMode defaulDamageMode => DamageMode.Normal;

    protected override void _UpdateFire() { }
    protected override void _Update_Part() { }
    protected override void _Update_Simple() { }
}
