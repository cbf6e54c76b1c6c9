/*
 * Gives BuffEventLeave to units of player id 0 and passes over all others.
 */
namespace Game;

/// <summary>Slows the player's ships down.</summary>
public sealed class SkillEventLeave : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel)
    {
        if (created.playerId == 0) Give<BuffEventLeave>(created, "EventLeave");
    }
}
