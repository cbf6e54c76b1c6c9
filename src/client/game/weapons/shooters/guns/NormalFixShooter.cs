/*
 * Makes one beam bullet at the start and attacks with it at each firing, so that no new bullet is
 * created for every shot.
 */
namespace Game;

/// <summary>Strikes its target with a beam that stays on its first fire point.</summary>
public class NormalFixShooter : WeaponNormal
{
    private IBulletFixAttack? _bullet;

    public override int attackCount => 1;

    protected override void OnStart()
    {
        if (_attackInfo is not null) _attackInfo.bulletSpeed = atOnce;
        // Without a fire point or a unit there is no beam, and FireImp then shoots nothing but
        // still returns true.
        if (_firePoints.Count > 0 && _myUnit != null)
            _bullet = (IBulletFixAttack?)BulletManager.CreateBulletFix(bulletType, _myUnit, _firePoints[0]);
        base.OnStart();
    }

    protected override bool FireImp()
    {
        if (Alive(_bullet) && liveTarget != null) FirePointShoot(0);
        return true;
    }

    protected override bool OneShootImp(int firePoint) =>
        lockedTarget.Living() is { } target && _bullet!.Attack(target, _attackInfoBuffed!);
}
