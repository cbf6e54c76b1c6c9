namespace Game;

/// <summary>An ordinary shot: flies straight and attacks the first target that it touches.</summary>
public class Bullet : Component, IBullet
{
    public AttackInfo attackInfo = null!;
    public Vector3 direction;
    public float leftDistance;
    public Unit? myUnit;
    public int playerId;
    public int faction;
    public bool collided;
    public float speed;
    public float rotateSpeed;
    public float distance;
    public string hitEffect = "";
    public readonly TargetPick targetPick = new();

    public Model model { get; set; } = null!;
    public int sceneCounter { get; set; }
    public bool isFree { get; set; }

    public virtual void OnNew(Model model, InfoBullet infoBullet, int faction) => (this.model, this.faction) = (model, faction);
    public virtual void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo) => throw new NotImplementedException();
    public virtual void OnFree() { }

    public virtual void Free()
    {
        if (isFree) return;
        isFree = true;
        OnFree();
        model.Free();
        BulletManager.Free(this);
    }

    protected virtual void FindTarget() { }
    protected virtual void SelfDestory() => throw new NotImplementedException();
}
