namespace Game;

/// <summary>Eats away the hulls of all ships.</summary>
public sealed class SkillEventOmega : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel) => Give<BuffEventDamageDPC>(created, "EventOmega");
}
