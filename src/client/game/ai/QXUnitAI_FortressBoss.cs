namespace Game;

/// <summary>A fortress that marches out of its start area first.</summary>
public sealed class QXUnitAI_FortressBoss : QXUnitAI_Fortress
{
    /// <summary>The command has begun, but the fortress hasn't heard of it yet.</summary>
    private bool isBeginning;

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        isBeginning |= firstIn;
        if (IsNearHome(bossKeepMoveDis))
        {
            unit.Fire(FireControl.Release);
            Advance();
            return true;
        }
        var isFirstAsFortress = isBeginning;
        isBeginning = false;
        return base.CmdUpdate_QXMove(cmd, isFirstAsFortress);
    }
}
