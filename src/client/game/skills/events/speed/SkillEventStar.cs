namespace Game;

/// <summary>Speeds up the ships of the left lane and slows those of the right one down.</summary>
public sealed class SkillEventStar : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel)
    {
        if (channel == 0) Give<BuffEventSpeedUp>(created, "EventStarSpeedUp");
        if (channel == 2) Give<BuffEventSpeedDown>(created, "EventStarSpeedDown");
    }
}
