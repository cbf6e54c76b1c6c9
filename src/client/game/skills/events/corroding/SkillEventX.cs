namespace Game;

/// <summary>Eats away the hulls of middle ships.</summary>
public sealed class SkillEventX : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel)
    {
        if (created.defenceType == DefenceType.Middle) Give<BuffEventDamageDPC>(created, "EventX");
    }
}
