namespace Game;

/// <summary>A boss that marches out of its start area and then stops for whatever it finds; whether it fires is left to others.</summary>
public class QXUnitAI_Boss : QXUnitAI
{
    protected override bool isBoss => true;

    /// <summary>How far it marches before it looks for enemies.</summary>
    protected virtual float keepMoveDis => bossKeepMoveDis;

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        Halt();
        unit.Fire(FireControl.Release);
        return true;
    }

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        if (!IsNearHome(keepMoveDis) && SearchLane() is { } target)
        {
            Meet(target);
            return true;
        }
        Advance();
        unit.Fire(FireControl.Release);
        return true;
    }

    protected virtual void Meet(Unit target) => Halt();
}
