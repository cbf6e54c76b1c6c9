/*
 * Marches to a point 1125 from where its move began, but stands and fires for enemies once it has
 * left home.
 */
namespace Game;

/// <summary>A boss that marches a fixed way and stands there.</summary>
public sealed class QXUnitAI_Boss3a : QXUnitAI
{
    private const float way = 1125;

    private float _dst;

    protected override bool isBoss => true;
    protected override bool hasBossMusic => true;

    public override bool CmdUpdate_FreeAttack(Cmd cmd, bool firstIn) => StandAndFire(SearchLane() != null);

    public override bool CmdUpdate_QXMove(Cmd cmd, bool firstIn)
    {
        // From y = 2000 with forward -1 it stops at 875; a new move measures from the place
        // reached by then.
        if (firstIn) _dst = unit.position.y + forward * way;
        if (!IsNearHome(bossKeepMoveDis) && SearchLane() != null) return StandAndFire(true);
        unit.Fire(FireControl.Release);
        AdvanceTo(_dst);
        return true;
    }
}
