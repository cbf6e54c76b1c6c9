namespace Game;

/// <summary>An aura whose buffs fire a shot with the attack of this skill.</summary>
public sealed class SkillAuraBuffAttackInfo : SkillAuraBuff
{
    [Param("bullet")] public string bulletName = "";
    public AttackInfo attackInfo = new();

    protected override void OnNew()
    {
        base.OnNew();
        attackInfo = SkillAttackInfoLoader.LoadAttackInfo(this);
    }

    protected override void OnBuffChange() => ApplyBuffsTo(attackInfo);
}
