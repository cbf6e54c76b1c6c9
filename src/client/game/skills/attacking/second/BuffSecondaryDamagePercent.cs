namespace Game;

/// <summary>Second hits with a part of the attack of the very first hit.</summary>
public sealed class BuffSecondaryDamagePercent() : SecondaryDamageBuff(new SecondaryDamageSource(nameof(BuffSecondaryDamagePercent)))
{
    [Attr("attackPercent")] public float attackPercent;

    protected override int AttackAfter(AttackInfo firstHit) => Percent.Of(attackPercent, firstHit.attack);
    protected override Unit? AttackerOf(Skill skill) => skill.unit;
}
