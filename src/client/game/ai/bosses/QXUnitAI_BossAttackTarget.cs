/*
 * Adds aiming to the march of QXUnitAI_Boss; in a free attack AimTarget is called even with a null
 * target.
 */
namespace Game;

/// <summary>A boss that stops, aims and fires.</summary>
public sealed class QXUnitAI_BossAttackTarget : QXUnitAI_Boss
{
    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn)
    {
        var target = SearchLane();
        unit.AimTarget(target);
        return StandAndFire(target != null);
    }

    protected override void Meet(Unit target) => UnitAttack(target);
}
