namespace Game;

/// <summary>Calls other units onto the field while it fights.</summary>
public class QXUnitAI_Summoner : QXUnitAI
{
    /// <summary>Decides itself when the next one comes; a unit without it just fights.</summary>
    protected virtual void _Summon() => (unit.skillList.GetLike("Summon") as SkillSummonUnit)?.Summon();

    public override void UnitAttack(Unit target)
    {
        _Summon();
        base.UnitAttack(target);
    }
}
