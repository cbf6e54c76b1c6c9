namespace Game;

/// <summary>A boss that goes to the middle of the field when it has nobody to fight.</summary>
public sealed class QXUnitAI_BossH3 : QXUnitAI
{
    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        if (SearchLane() is { } target) UnitAttack(target);
        else UnitMoveTo(default);
        return true;
    }
}
