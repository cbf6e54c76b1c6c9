namespace Game;

/// <summary>Weakens the defence of middle ships.</summary>
public sealed class SkillEventEle : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel)
    {
        if (created.defenceType == DefenceType.Middle) Give<BuffEventDefenceDown>(created, "EventEle");
    }
}
