namespace Game;

/// <summary>An escort that keeps its place until its boss fights.</summary>
public sealed class QXUnitAI_Attacker3 : EscortAI
{
    protected override bool keepsFormation => _summoner.Living() is QXUnitAI_BossH2 { summonEnable: false };
}
