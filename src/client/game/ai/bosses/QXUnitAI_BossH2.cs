namespace Game;

/// <summary>A boss that calls others while it fights.</summary>
public sealed class QXUnitAI_BossH2 : SummoningBoss;
