namespace Game;

/// <summary>Calls other units onto the field while it fights.</summary>
public class QXUnitAI_Summoner : QXUnitAI
{
    /// <summary>Decides itself when the next one comes; a unit without it just fights.</summary>
    public SkillSummonUnit? skill { get; private set; }

    public override void Init(Unit enemyBase, int player, int chl, Unit? summoner)
    {
        base.Init(enemyBase, player, chl, summoner);
        skill = unit.skillList.GetLike("Summon") as SkillSummonUnit;
    }

    protected virtual void _Summon() => skill?.Summon();

    public override void UnitAttack(Unit target)
    {
        _Summon();
        base.UnitAttack(target);
    }
}
