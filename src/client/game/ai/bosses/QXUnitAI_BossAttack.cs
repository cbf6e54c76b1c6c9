namespace Game;

/// <summary>A boss that stops and fires wherever its weapons point.</summary>
public sealed class QXUnitAI_BossAttack : QXUnitAI_Boss
{
    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => StandAndFire(SearchLane() != null);
    protected override void Meet(Unit target) => StandAndFire(true);
}
