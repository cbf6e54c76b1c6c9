namespace Game;

/// <summary>Fires the aura's shot from where its carrier dies, while the aura's own unit lives.</summary>
public sealed class BuffAuraDeathAttack : Buff
{
    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Aura);

    public override void OnDie()
    {
        if (srcSkill is SkillAuraBuffAttackInfo aura && aura.unit != null && aura.unit.isAlive)
            BulletManager.CreateBullet(aura.bulletName, unitOn.up, unitOn.position, unitOn, aura.attackInfo);
    }
}
