namespace Game;

/// <summary>The values of a unit that stat points raise.</summary>
public enum StatGainType
{
    Attack, AttackKinetic, AttackEnergy, AttackExplosive, AttackParticle, AttackQuantum,
    ShieldHp, ShieldDefence, Hp, Defence, PowerSupply, MoveSpeed, ArmorHp, Armor, SkillAttr,
}
