namespace Game;

/// <summary>A boss that holds a line before the middle of the field.</summary>
public sealed class QXUnitAI_Boss4a : QXUnitAI
{
    protected override bool isBoss => true;
    protected override bool hasBossMusic => true;

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => StandAndFire(SearchLane() != null);

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        if (!IsNearHome(bossKeepMoveDis) && SearchLane() != null) return StandAndFire(true);
        AdvanceTo(holdLine);
        return true;
    }
}
