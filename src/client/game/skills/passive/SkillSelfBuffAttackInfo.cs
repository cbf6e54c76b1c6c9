namespace Game;

/// <summary>Keeps a buff on its own unit that strikes with the attack of this skill.</summary>
public sealed class SkillSelfBuffAttackInfo : SkillSelfBuff
{
    [Param("bullet")] public string bulletName = "";
    [Attr("attackCount", keep = true)] public int attackCount = 1;
    public AttackInfo attackInfo = new();

    protected override void OnNew()
    {
        base.OnNew();
        attackInfo = SkillAttackInfoLoader.LoadAttackInfo(this);
    }

    protected override void OnBuffChange() => ApplyBuffsTo(attackInfo);
}
