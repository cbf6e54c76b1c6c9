namespace Game;

/// <summary>Takes almost all of every hull, but spares buildings.</summary>
public sealed class SkillEventSuperStar : ShockWaveSkill
{
    protected override int LossOf(Unit struck) => struck.defenceType == DefenceType.Building ? 0 : struck.hp / 100 * 99;
}
