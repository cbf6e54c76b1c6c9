namespace Game;

/// <summary>Base of bosses that call others while they have a target.</summary>
public abstract class SummoningBoss : QXUnitAI_Summoner
{
    public bool summonEnable { get; private set; }

    /// <summary>A boss on its way out looks for no enemies.</summary>
    protected virtual bool isMarching => false;

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => Fight(SearchLane(), advances: false);

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn) => Fight(isMarching ? null : SearchLane(), advances: true);

    /// <summary>Tells its weapons of its target, or that it has none.</summary>
    protected virtual void Aim(Unit? target) => LockOn(target);

    private bool Fight(Unit? target, bool advances)
    {
        summonEnable = target != null;
        Aim(target);
        unit.FireIf(summonEnable);
        StopOrGoOn(summonEnable || !advances);
        if (summonEnable) _Summon();
        return true;
    }
}
