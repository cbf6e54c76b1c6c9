namespace Game;

/// <summary>A boss that glows, and that turns its hull only in a free attack.</summary>
public sealed class QXUnitAI_BossH5 : QXUnitAI
{
    protected override void OnInit() => sceneObject.Get<UnitGlow>()?.Init(unit.faction);

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        unit.mainFrame!.TurnEnable(true);
        return base.CmdUpdate_FreeAttack(cmd, firstIn);
    }

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        unit.mainFrame!.TurnEnable(false);
        if (_weapon != null && _weapon.isInAttacking) return StandAndFire(true);
        Engage(IsNearHome(bossKeepMoveDis) ? null : SearchLane(), advances: true);
        return true;
    }
}
