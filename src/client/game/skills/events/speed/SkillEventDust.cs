/*
 * Hands BuffEventSpeedDown to every unit it is told of, whoever owns it.
 */
namespace Game;

/// <summary>Slows all ships down.</summary>
public sealed class SkillEventDust : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel) => Give<BuffEventSpeedDown>(created, "EventSpeedDown");
}
