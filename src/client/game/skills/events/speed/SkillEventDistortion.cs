/*
 * Hands BuffEventSpeedUp to every unit it is told of, whatever its lane.
 */
namespace Game;

/// <summary>Speeds up all ships.</summary>
public sealed class SkillEventDistortion : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel) => Give<BuffEventSpeedUp>(created, "EventDistortion");
}
