namespace Game;

/// <summary>A carrier that marches out of its start area first and then fights too.</summary>
public sealed class QXUnitAI_CarrierBoss : QXUnitAI_Summoner
{
    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        if (!IsNearHome(bossKeepMoveDis)) return base.CmdUpdate_QXMove(cmd, firstIn);
        unit.Fire(FireControl.Release);
        Advance();
        return true;
    }
}
