namespace Game;

/// <summary>An escort that goes its own way once it is there.</summary>
public sealed class QXUnitAI_Attacker2 : EscortAI
{
    protected override bool keepsFormation => false;
}
