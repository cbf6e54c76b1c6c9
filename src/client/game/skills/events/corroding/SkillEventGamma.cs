namespace Game;

/// <summary>Eats away the hulls of heavy ships.</summary>
public sealed class SkillEventGamma : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel)
    {
        if (created.defenceType == DefenceType.Heavy) Give<BuffEventDamageDPC>(created, "EventGamma");
    }
}
