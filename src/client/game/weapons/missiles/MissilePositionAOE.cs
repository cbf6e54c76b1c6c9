/*
 * Steers at attackInfo.positionDest with its collider off and contacts ignored. Each OnStep either
 * ends the flight through SelfDestory or moves on through FlyTo, which uses up leftDistance; the
 * step of the base class is not run.
 */
namespace Game;

/// <summary>Flies through everything to a place and bursts there into an area attack.</summary>
public class MissilePositionAOE : Missile
{
    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        if (sceneObject.Get<Collider>() is { } collider) collider.enabled = false;
    }

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
        // Spreads the range by half a percent either way: 1000 becomes 995 to 1005.
        leftDistance = distance * EngineRandom.Range(0.995f, 1.005f);
    }

    protected override void OnContactBegin(Contact contact) { }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        var way = attackInfo.positionDest - (Vector2)sceneObject.position;
        // Less than one unit away counts as arrived, which also spares FlyTo a way too short to
        // give a direction.
        if (collided || leftDistance < 0 || way.lengthSquared < 1) SelfDestory();
        else FlyTo(way);
    }

    private void FlyTo(Vector2 way)
    {
        var step = speed * Time.step;
        leftDistance -= step;
        direction = way;
        sceneObject.up = way;
        // The step is cut to the rest of the way, so a step of 12 with 5 left moves 5 and doesn't
        // overshoot.
        sceneObject.localPosition += (Vector3)(way.normalized * MathF.Min(step, way.length));
    }

    protected override void SelfDestory()
    {
        BulletManager.CreateAOE(attackInfo.aoeEffect, sceneObject.position, attackInfo, myUnit!, faction, playerId);
        Free();
    }
}
