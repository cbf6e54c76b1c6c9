/*
 * Advances until it has left home, then hands each move to QXUnitAI_Fortress.
 */
namespace Game;

/// <summary>A fortress that marches out of its start area first.</summary>
public sealed class QXUnitAI_FortressBoss : QXUnitAI_Fortress
{
    private bool isBeginning;

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        // Remembers a firstIn that came near home, so the base move still gets it once, on its
        // first run.
        isBeginning |= firstIn;
        if (!IsNearHome(bossKeepMoveDis))
        {
            (firstIn, isBeginning) = (isBeginning, false);
            return base.CmdUpdate_QXMove(cmd, firstIn);
        }
        unit.Fire(FireControl.Release);
        Advance();
        return true;
    }
}
