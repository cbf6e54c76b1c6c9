namespace Game;

/// <summary>Halves the attack of all ships.</summary>
public sealed class SkillEventMagnetic : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel) => Give<BuffEventAttackDown>(created, "EventMagnetic");
}
