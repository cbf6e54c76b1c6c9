namespace Game;

/// <summary>Base of beams, flames and areas that their owner makes once, keeps on its model and never gives to the pool.</summary>
public abstract class MountedBullet : Component, IBullet
{
    protected Unit? m_myUnit;
    protected int m_Faction;

    public Model model { get; private set; } = null!;
    public int sceneCounter { get; set; }
    public bool isFree => false;

    public virtual void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        this.model = model;
        m_Faction = faction;
    }

    public virtual void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo) =>
        m_myUnit = fromUnit;

    public void OnFree() { }
    public void Free() => OnFree();

    protected bool isOwnerAlive => m_myUnit != null && m_myUnit.isAlive;
}
