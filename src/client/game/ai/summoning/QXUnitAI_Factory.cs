/*
 * Advances until it finds a target, then summons, stands and fires for as long as there is one.
 */
namespace Game;

/// <summary>Makes others while it fights.</summary>
public sealed class QXUnitAI_Factory : QXUnitAI_Summoner
{
    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        var ship = DetectTarget(m_AttackTargetUnit, attackDistance);
        // A base or turret counts only when no living ship was detected.
        m_AttackTargetUnit = ship.Living() ?? CanAttckEnemyBaseOrTurret();
        if (m_AttackTargetUnit == null)
        {
            unit.Fire(FireControl.Release);
            Advance();
            unit.AimTarget(null);
            return true;
        }
        _Summon();
        if (ship != null) unit.AimTarget(ship);
        return StandAndFire(true);
    }
}
