namespace Game;

/// <summary>A small boss that marches farther before it stops, aims and fires.</summary>
public sealed class QXUnitAI_BossSmallAttackTarget : QXUnitAI_Boss
{
    private const float keepMoveDisForSmall = 300;

    protected override float keepMoveDis => bossKeepMoveDis + keepMoveDisForSmall;
    protected override void Meet(Unit target) => UnitAttack(target);
}
