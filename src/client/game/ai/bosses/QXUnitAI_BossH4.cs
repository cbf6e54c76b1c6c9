namespace Game;

/// <summary>A boss that marches out of its start area and then calls others while it fights; it aims without locking on.</summary>
public sealed class QXUnitAI_BossH4 : SummoningBoss
{
    protected override bool isMarching => IsBackOf(0, 100 - QXBattle.battleStartPosY);

    protected override void Aim(Unit? target)
    {
        if (target != null) unit.AimTarget(target);
    }
}
