namespace Game;

/// <summary>A shot that steers after its target; slow ones gather speed after a second.</summary>
public class Missile : Bullet
{
    private const float slow = 400;
    private const float slowTime = 1;
    private const float speedUp = 3;

    /// <summary>The part of a very large target on which missiles spread.</summary>
    private const float spread = 0.8f;

    /// <summary>The speed of those that wait before they steer.</summary>
    private const float driftSpeed = 150;

    protected readonly FlameCtrl flame = new();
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
        missileType = KindOf(attackInfo);
        shotTimer = 0;
        destTarget = null;
        destTargetAimOffset = Vector3.zero;
        flame.Start(FlameCtrl.MAIN);
        channel = fromUnit.sceneObject.Get<QXUnitAI>() is { } ai ? ai.channel : -1;
        if (missileType is MissileType.Guide or MissileType.Trace or MissileType.GuideAuto) ChooseTarget();
    }

    protected virtual MissileType KindOf(AttackInfo info) => info.missileType;

    private void ChooseTarget()
    {
        destTarget = attackInfo.targetLocked != null ? attackInfo.targetLocked : myUnit!.targetLocked;
        if (!isChasing && channel >= 0) FindTarget();
        else if (destTarget != null && destTarget.isVeryLarge)
            destTargetAimOffset = destTarget.boundCenter2 + (Vector3)(EngineRandom.insideUnitCircle * (destTarget.boundRadius2 * spread));
    }

    protected bool isChasing => destTarget != null && destTarget.isAlive;
    protected Vector3 wayToTarget => destTarget!.position + destTargetAimOffset - sceneObject.position;

    protected override void FindTarget() =>
        destTarget = TargetFinderHelper.FindTarget_MissileAutoGuide(sceneObject.position, playerId, channel, out destTargetAimOffset);

    protected override void OnStep()
    {
        var now = CurrentSpeed();
        if (missileType != MissileType.Error)
        {
            Steer();
            Fly(now);
        }
        if (leftDistance < 0 || collided || QXBattle.IsOutOfBattleFieldMax(sceneObject.position, 0)) SelfDestory();
    }

    /// <summary>Drifts straight on until a timer has run out; false from then on.</summary>
    protected bool Drift(ref float timer)
    {
        timer -= Time.step;
        if (timer >= 0) Fly(driftSpeed);
        return timer >= 0;
    }

    /// <summary>The lights that show how eager it is, if its model has any.</summary>
    protected Drone2Effect? FindSignal()
    {
        var signal = sceneObject.GetInChildren<Drone2Effect>();
        if (signal != null) signal.SetColorFast(Common.factions[faction].focusColor);
        return signal;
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
        var way = wayToTarget;
        // A guided one that has flown past its target gives up.
        if (missileType == MissileType.Guide && Vector2.Dot(direction, way) <= 0) return;
        KestDir2D.RotateToDir(way, sceneObject, rotateSpeed);
        direction = sceneObject.up with { z = 0 };
    }
}
