/*
 * A contact only marks the missile as collided; the burst is in SelfDestory, which makes one area
 * attack, then attackCount bullets of flyerTypeName, and frees the missile last.
 */
namespace Game;

/// <summary>Bursts into an area attack and a ring of further shots.</summary>
public class MissileSecondary : Missile
{
    /// <summary>
    /// Half the side of the square around the burst in which the shots start.
    /// </summary>
    private const float around = 50;

    [Param("flyerTypeName")] public string flyerTypeName = "Missile";
    [Param("speed2")] public float speed2 = 600;

    /// <summary>The part of its attack that each of them has.</summary>
    [Param("attack2scale")] public float attack2scale = 1;

    [Param("attackDistance2")] public float attackDistance2 = 2000;
    [Param("attackCount")] public int attackCount = 1;

    private AttackInfo? nextShot;

    protected override void OnContactBegin(Contact contact) => collided = true;

    protected override void SelfDestory()
    {
        var place = sceneObject.position;
        BulletManager.CreateAOE(attackInfo.aoeEffect, place, attackInfo, myUnit!, faction, playerId);
        for (var i = 0; i < attackCount; i++)
        {
            // Taken from attackInfo for each shot, so attack2scale doesn't pile up: an attack of
            // 100 at 0.5 is 50 for every shot.
            var shot = attackInfo.CopyInto(ref nextShot);
            shot.bulletSpeed = speed2;
            shot.attack = Numbers.Truncate(shot.attack * attack2scale);
            // With the default of 2000 a shot gets 1600 to 2400.
            shot.bulletDistance = attackDistance2 * EngineRandom.Range(0.8f, 1.2f);
            var from = place + new Vector3(EngineRandom.Range(-around, around), EngineRandom.Range(-around, around));
            // Four shots leave at 0, 90, 180 and 270 degrees.
            BulletManager.CreateBullet(flyerTypeName, KestDir2D.AngleToDir(360f / attackCount * i), from, myUnit!, shot);
        }
        Free();
    }
}
