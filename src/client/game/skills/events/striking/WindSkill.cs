namespace Game;

/// <summary>Base of the winds, in which ships of one weight arrive with most of their hull gone.</summary>
public abstract class WindSkill(DefenceType weight) : EventSkill
{
    private const int lossPercent = 60;

    protected override void OnUnitCreated(Unit created, int channel)
    {
        if (created.defenceType == weight) created.curHp -= Percent.Of(lossPercent, created.hp);
    }
}
