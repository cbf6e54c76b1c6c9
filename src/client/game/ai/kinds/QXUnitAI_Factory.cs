/*
 * Summons, stands and fires while SearchLane finds an enemy, and advances otherwise; AimTarget is
 * called either way, with null when none is found.
 */
namespace Game;

/// <summary>Makes others while it fights.</summary>
public sealed class QXUnitAI_Factory : QXUnitAI_Summoner
{
    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        var target = SearchLane();
        if (target != null) _Summon();
        unit.AimTarget(target);
        if (target != null) return StandAndFire(true);
        unit.Fire(FireControl.Release);
        Advance();
        return true;
    }
}
