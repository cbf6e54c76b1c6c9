namespace Game;

/// <summary>A boss that summons and first marches out of its start area.</summary>
public sealed class QXUnitAI_BossH4 : SummoningBoss
{
    protected override bool isMarching => IsBackOf(0, 100 - QXBattle.battleStartPosY);
}
