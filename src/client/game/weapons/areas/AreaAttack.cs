namespace Game;

/// <summary>
/// Base of the area attacks: strikes everything in a circle once, a moment after it was placed, and goes back to the pool.
/// </summary>
public abstract class AreaAttack : Component, IBullet
{
    protected const float TAKE_ATTACK_DELAY = 0.15f;

    protected readonly AreaStrike strike = new();

    public AttackInfo m_Info = null!;
    public Unit m_Unit = null!;
    public int m_Faction;
    public int m_PlayerId;

    /// <summary>The area has struck in this use.</summary>
    public bool attacked;

    /// <summary>Seconds since it was placed, and those after which it strikes.</summary>
    protected float age, attackDelay;

    private AttackInfo? ownAttack;

    public Model model { get; private set; } = null!;
    public int sceneCounter { get; set; }
    public bool isFree { get; private set; }

    protected abstract bool isOver { get; }

    public void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        this.model = model;
        m_Faction = faction;
    }

    public void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        m_Info = attackInfo.KeptIn(ref ownAttack);
        m_Unit = fromUnit;
        m_PlayerId = playerId;
        attacked = false;
        isFree = false;
        age = 0;
        attackDelay = TAKE_ATTACK_DELAY;
        sceneObject.position = position;
        Begin();
        QXAudioPlayer.Play(QXAudio.EffectAOE, loop: false, 1);
    }

    /// <summary>Shows the attack; its damage follows a moment later.</summary>
    protected abstract void Begin();

    protected override void OnStep()
    {
        age += Time.step;
        if (!attacked && age >= attackDelay) _TakeAttack();
        else if (isOver) Free();
    }

    protected virtual void _TakeAttack()
    {
        attacked = true;
        strike.Circle(sceneObject.position, m_Info.aoeRadius, LayerManager.GetLayer(m_PlayerId).oppUnitMask, m_Info, m_Unit, m_Faction);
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
}
