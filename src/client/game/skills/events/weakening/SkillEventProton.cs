namespace Game;

/// <summary>Weakens the defence of heavy ships.</summary>
public sealed class SkillEventProton : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel)
    {
        if (created.defenceType == DefenceType.Heavy) Give<BuffEventDefenceDown>(created, "EventProton");
    }
}
