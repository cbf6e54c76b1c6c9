namespace Game;

/// <summary>An ordinary shot: flies straight and attacks the first target that it touches.</summary>
public class Bullet : Component, IBullet
{
    private const float shortest = 0.95f;
    private const float longest = 1.05f;

    /// <summary>Shared with the weapon that fired, so that changes reach shots in flight.</summary>
    public AttackInfo attackInfo = null!;

    /// <summary>Longer ones make it faster.</summary>
    public Vector3 direction;

    public float leftDistance;
    public Unit? myUnit;
    public int playerId;
    public int faction;

    /// <summary>The bullet has hit something and ends with the next frame.</summary>
    public bool collided;

    public float speed;
    public float rotateSpeed;
    public float distance;
    public string hitEffect = "";
    public readonly TargetPick targetPick = new();

    private AttackInfo? ownAttack;

    public Model model { get; set; } = null!;
    public int sceneCounter { get; set; }
    public bool isFree { get; set; }

    public virtual void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        this.model = model;
        this.faction = faction;
    }

    public virtual void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        this.attackInfo = attackInfo.KeptIn(ref ownAttack);
        myUnit = fromUnit;
        this.playerId = fromUnit.playerId;
        (speed, rotateSpeed) = (attackInfo.bulletSpeed, attackInfo.bulletRotateSpeed);
        distance = attackInfo.bulletDistance;
        hitEffect = attackInfo.hitEffect;
        this.direction = new Vector3(direction.x, direction.y);
        collided = false;
        isFree = false;
        leftDistance = distance * EngineRandom.Range(shortest, longest);
        sceneObject.position = position;
        sceneObject.up = this.direction;
        targetPick.Clear();
        targetPick.invalidUnit = null;
    }

    public virtual void OnFree() { }

    public virtual void Free()
    {
        if (isFree) return;
        isFree = true;
        OnFree();
        model.Free();
        BulletManager.Free(this);
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        Fly(speed);
        if (leftDistance < 0 || collided || QXBattle.IsOutOfBattleFieldMax(sceneObject.position, 0)) SelfDestory();
    }

    /// <summary>Moves on by this frame's step.</summary>
    protected void Fly(float pace)
    {
        var step = Time.step * pace;
        sceneObject.localPosition += direction * step;
        leftDistance -= step;
    }

    protected override void OnContactBegin(Contact contact)
    {
        if (collided || isFree) return;
        collided = true;
        if (targetPick.From(contact))
            attackInfo.AttackOn(targetPick, sceneObject.position, myUnit, hitEffect, faction, model.color, null);
        else if (targetPick.invalidUnit.Living() is { } dead)
            EffectManager.CreateHitEffect(hitEffect, faction, model.color, targetPick.point, dead.tempEffectNode);
    }

    /// <summary>Steers by what it finds; only some missiles do.</summary>
    protected virtual void FindTarget() { }

    /// <summary>Ends the flight. What has hit nothing shows its hit where it is.</summary>
    protected virtual void SelfDestory()
    {
        ShowEnd();
        Free();
    }

    protected void ShowEnd()
    {
        if (!collided) EffectManager.CreateHitEffect(hitEffect, faction, model.color, sceneObject.position, null);
    }
}
