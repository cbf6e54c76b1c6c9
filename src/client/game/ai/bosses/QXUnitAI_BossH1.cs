/*
 * Calls _Summon in both commands, with or without a target, unless isOtherUnit holds; only the
 * move lets Engage advance.
 */
namespace Game;

/// <summary>A boss that calls others all the time.</summary>
public sealed class QXUnitAI_BossH1 : QXUnitAI_Summoner
{
    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => Fight(advances: false);
    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn) => Fight(advances: true);

    private bool Fight(bool advances)
    {
        if (isOtherUnit) return true;
        _Summon();
        Engage(SearchLane(), advances);
        return true;
    }
}
