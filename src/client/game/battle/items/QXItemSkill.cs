/*
 * Runs both attacks as routines on QXBattle.monoInstance, as this class is no component itself;
 * Init must have set unitBase, in whose name bomb and missiles are made, before either is created.
 */
namespace Game;

/// <summary>What items can do for the player in a lane battle: a bomb on a point, or missiles up a lane.</summary>
public class QXItemSkill
{
    private const float bombDelay = 0.5f;
    private const float salvoTime = 2;
    private const float behind = 100;

    public AttackInfo attackInfoBomb = new();
    public AttackInfo attackInfoMissiles = new();
    public int missilesCount;
    public string missilesTypeName = "BulletMissile";
    public Unit unitBase = null!;

    public void Init(Unit unitBase, int levelAdd) => this.unitBase = unitBase;
    public void CreateBomb(Vector3 pos) => QXBattle.monoInstance!.StartRoutine(Bomb(pos));
    public void CreateMissiles(Vector3 pos) => QXBattle.monoInstance!.StartRoutine(Missiles(pos));

    private IEnumerator<Wait> Bomb(Vector3 pos)
    {
        yield return Wait.Seconds(bombDelay);
        BulletManager.CreateAOE(attackInfoBomb.aoeEffect, pos, attackInfoBomb, unitBase, unitBase.faction, unitBase.playerId);
    }

    private IEnumerator<Wait> Missiles(Vector3 pos)
    {
        const float half = QXConst.battleQXmoveChannelHalfWidth;
        // Only pos.x counts: it picks the nearest lane. The missiles start at random across its
        // width, 100 to 200 below the negated battleQXBasePosY.
        var laneX = QXConst.battleQXmoveChannelPosX.MinBy(x => Math.Abs(x - pos.x));
        var startY = -behind - QXConst.battleQXBasePosY;
        for (var i = 0; i < missilesCount; i++)
        {
            var from = new Vector3(EngineRandom.Range(laneX - half, laneX + half), EngineRandom.Range(startY - behind, startY), -1);
            BulletManager.CreateBullet(missilesTypeName, Vector3.up, from, unitBase, attackInfoMissiles);
            // Spreads the salvo over salvoTime: 5 missiles leave 2 / 4 = 0.5 seconds apart, the
            // first at once. A single one must skip this, or it would divide by zero.
            if (missilesCount > 1) yield return Wait.Seconds(salvoTime / (missilesCount - 1));
        }
    }
}
