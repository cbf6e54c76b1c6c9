namespace Game;

/// <summary>Weakens the defence of all ships.</summary>
public sealed class SkillEventNeutron : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel) => Give<BuffEventDefenceDown>(created, "EventNeutron");
}
