namespace Game;

/// <summary>All ships arrive with most of their hull gone.</summary>
public sealed class SkillEventRay : EventSkill
{
    private const int lossPercent = 60;

    protected override void OnUnitCreated(Unit created, int channel) => created.curHp -= created.hp / 100 * lossPercent;
}
