namespace Game;

/// <summary>Stops for what it meets, and neither aims nor fires.</summary>
public sealed class QXUnitAI_NoAttack : QXUnitAI
{
    protected override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        if (SearchLane() != null) Halt();
        else Advance();
        return true;
    }
}
