namespace Game;

/// <summary>Base of the winds, in which ships of one weight arrive with most of their hull gone.</summary>
public abstract class WindSkill(DefenceType weight) : EventSkill
{
    protected override void OnUnitCreated(Unit created, int channel)
    {
        if (created.defenceType == weight) created.curHp -= Percent.Of(60, created.hp);
    }
}
