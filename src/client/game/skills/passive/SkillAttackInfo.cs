namespace Game;

/// <summary>Only keeps an attack up to date with the buffs of its unit, for scripts to strike with.</summary>
public sealed class SkillAttackInfo : Skill
{
    [Param("bullet")] public string bulletName = "";
    [Attr("attackCount", keep = true)] public int attackCount = 1;
    public AttackInfo attackInfo = new();

    protected override void OnNew()
    {
        mode = SkillMode.Passive;
        attackInfo = SkillAttackInfoLoader.LoadAttackInfo(this);
    }

    protected override void OnBuffChange() => ApplyBuffsTo(attackInfo);
}
