namespace Game;

/// <summary>The healing beam as a module of an assembled unit, which heals small craft too.</summary>
public sealed class SkillPartMedicLinkModule : SkillMedicLink
{
    protected override float interval => 0.25f;
    protected override bool CanHeal(Unit friend) => MathF.Abs(friend.position.y) <= QXConst.battleQXBasePosY;
}
