namespace Game;

/// <summary>The same, but it marches out of its start area first.</summary>
public sealed class QXUnitAI_BossH4 : SummoningBoss
{
    protected override bool isMarching => IsBackOf(0, 100 - QXBattle.battleStartPosY);
}
