namespace Game;

/// <summary>Speeds up the player's ships and slows the enemy's down.</summary>
public sealed class SkillEventPirate : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel)
    {
        if (created.playerId == 0) Give<BuffEventSpeedUp>(created, "EventSpeedUp");
        else Give<BuffEventPirate>(created, "EventPirate");
    }
}
