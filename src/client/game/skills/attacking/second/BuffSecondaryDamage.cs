namespace Game;

/// <summary>Second hits with an attack of their own.</summary>
public sealed class BuffSecondaryDamage() : SecondaryDamageBuff(new SecondaryDamageSource("BuffSecondaryDamageDamageSource"))
{
    [Attr("attack")] public int attack;

    protected override int AttackAfter(AttackInfo firstHit) => attack;
    protected override Unit? AttackerOf(Skill skill) => skill.CheckUnit();
}
