namespace Game;

/// <summary>A shot that steers after its target; slow ones gather speed after a second.</summary>
public class Missile : Bullet
{
    private const float slow = 400;
    private const float slowTime = 1;
    private const float speedUp = 3;

    /// <summary>The part of a very large target on which missiles spread.</summary>
    private const float spread = 0.8f;

    private readonly FlameCtrl flame = new();
    protected Unit? destTarget;
    private Vector3 destTargetAimOffset;

    /// <summary>The lane of the firing unit; -1 for none.</summary>
    private int channel = -1;

    private MissileType missileType = MissileType.Normal;
    private float shotTimer;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        flame.AddEffect(sceneObject, faction, model);
        sceneObject.Broadcast("MC_SetSpeed", infoBullet.param.GetFloat("speed"));
    }

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        base.OnInit(position, direction, fromUnit, playerId, attackInfo);
        missileType = attackInfo.missileType;
        shotTimer = 0;
        destTarget = null;
        destTargetAimOffset = Vector3.zero;
        flame.Start(FlameCtrl.MAIN);
        channel = fromUnit.sceneObject.Get<QXUnitAI>() is { } ai ? ai.channel : -1;
        if (missileType is MissileType.Guide or MissileType.Trace or MissileType.GuideAuto) ChooseTarget();
    }

    private void ChooseTarget()
    {
        destTarget = attackInfo.targetLocked != null ? attackInfo.targetLocked : myUnit!.targetLocked;
        if (!isChasing && channel >= 0) FindTarget();
        else if (destTarget != null && destTarget.isVeryLarge)
            destTargetAimOffset = destTarget.boundCenter2 + (Vector3)(EngineRandom.insideUnitCircle * (destTarget.boundRadius2 * spread));
    }

    private bool isChasing => destTarget != null && destTarget.isAlive;

    protected override void FindTarget() =>
        destTarget = TargetFinderHelper.FindTarget_MissileAutoGuide(sceneObject.position, playerId, channel, out destTargetAimOffset);

    protected override void OnStep()
    {
        var step = CurrentSpeed() * Time.step;
        if (missileType != MissileType.Error)
        {
            Steer();
            sceneObject.localPosition += direction * step;
            leftDistance -= step;
        }
        if (leftDistance < 0 || collided || QXBattle.IsOutOfBattleFieldMax(sceneObject.position, 0)) SelfDestory();
    }

    protected virtual float CurrentSpeed()
    {
        if (speed > slow) return speed;
        if (shotTimer >= slowTime) return speed * speedUp;
        shotTimer += Time.step;
        return speed;
    }

    private void Steer()
    {
        if (missileType == MissileType.GuideAuto && !isChasing) FindTarget();
        if (missileType == MissileType.Normal || !isChasing) return;
        var way = destTarget!.position + destTargetAimOffset - sceneObject.position;
        // A guided one that has flown past its target gives up.
        if (missileType == MissileType.Guide && Vector2.Dot(direction, way) <= 0) return;
        KestDir2D.RotateToDir(way, sceneObject, rotateSpeed);
        direction = sceneObject.up with { z = 0 };
    }
}
