namespace Game;

/// <summary>An escort that keeps its place for as long as its summoner lives.</summary>
public sealed class QXUnitAI_Attacker1 : EscortAI
{
    protected override bool keepsFormation => isSummonerThere;
}
