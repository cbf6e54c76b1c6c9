namespace Game;

/// <summary>Base of bosses that call others while they have a target; their escorts keep formation only in between.</summary>
public abstract class SummoningBoss : QXUnitAI_Summoner
{
    public bool summonEnable { get; private set; }

    /// <summary>So far it marches without looking for enemies.</summary>
    protected virtual bool isMarching => false;

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => Fight(SearchLane(), advances: false);
    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn) => Fight(isMarching ? null : SearchLane(), advances: true);

    private bool Fight(Unit? target, bool advances)
    {
        Engage(target, advances);
        summonEnable = target != null;
        if (summonEnable) _Summon();
        return true;
    }
}
