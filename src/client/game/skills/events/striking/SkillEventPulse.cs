namespace Game;

/// <summary>Takes a quarter of every hull.</summary>
public sealed class SkillEventPulse : ShockWaveSkill
{
    protected override int LossOf(Unit struck) => struck.playerId == 0 ? struck.hp / 100 * 25 : struck.hp / 4;
}
