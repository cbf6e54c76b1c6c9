namespace Game;

/// <summary>Speeds up the ships of the left lane and slows those of the right one down.</summary>
public sealed class SkillEventStar : EventSkill
{
    private const int leftLane = 0;
    private const int rightLane = 2;

    protected override void OnUnitCreated(Unit created, int channel)
    {
        if (channel == leftLane) Give<BuffEventSpeedUp>(created, "EventStarSpeedUp");
        if (channel == rightLane) Give<BuffEventSpeedDown>(created, "EventStarSpeedDown");
    }
}
