namespace Game;

/// <summary>A carrier, which leaves the fighting to its craft.</summary>
public sealed class QXUnitAI_Carrier : QXUnitAI_Summoner
{
    public override void UnitAttack(Unit target)
    {
        _Summon();
        unit.targetLocked = target;
        Halt();
    }
}
