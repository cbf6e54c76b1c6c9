namespace Game;

/// <summary>Base of areas on a unit that strike all enemies in their shape again and again while a skill lasts.</summary>
public abstract class SustainedArea : MountedBullet
{
    private const string effectName = "Attack";

    /// <summary>The effect grows no larger.</summary>
    [Param("maxRenderSize")] public float maxRenderSize = 1000;

    protected readonly AreaStrike strike = new(capacity: 1024);
    protected AttackInfo m_Info = null!;
    protected int m_PlayerId;

    /// <summary>Seconds of the attack that are left, and those until its next tick.</summary>
    protected float m_AttackTimer, m_AttackCDTimer;

    private string m_DebuffName = "";
    private Skill? skill;

    protected int enemies => LayerManager.GetLayer(m_PlayerId).oppUnitMask;

    /// <summary>What is shown where a hull is struck.</summary>
    protected virtual string hitEffect => Const.NONE_EFFECT;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        strike.onStruck = Debuff;
    }

    public override void OnInit(Vector3 position, Vector3 direction, Unit fromUnit, int playerId, AttackInfo attackInfo)
    {
        Init(fromUnit, playerId, m_DebuffName, skill);
        m_Info = attackInfo;
        sceneObject.position = position;
    }

    /// <param name="debuffName">The class of the buff that the skill gives to whoever is struck; empty for none.</param>
    public void Init(Unit unit, int playerId, string? debuffName, Skill? skill)
    {
        m_myUnit = unit;
        m_Faction = unit.faction;
        m_PlayerId = playerId;
        m_DebuffName = debuffName ?? "";
        this.skill = skill;
    }

    /// <summary>True when a new attack begins; one that runs only gets the new numbers and time.</summary>
    protected bool Begin(AttackInfo attackInfo, float duration)
    {
        if (!isOwnerAlive) return false;
        var isNew = m_AttackTimer <= 0;
        m_Info = attackInfo;
        m_AttackTimer = duration;
        if (!isNew) return false;
        m_AttackCDTimer = m_Info.dsc;
        if (model.PlayEffect(effectName, "") is { } effect)
            effect.sceneObject.localScale = Vector3.one * MathF.Min(m_Info.aoeRadius, maxRenderSize);
        return true;
    }

    /// <summary>Hides the area; its ticks go on until its time is over.</summary>
    public virtual void EndAttack() => Hide();

    private void Hide()
    {
        m_AttackCDTimer = 0;
        model.StopEffect(effectName);
    }

    /// <summary>What is left of an attack mustn't go on in the unit's next life.</summary>
    protected override void OnDisable()
    {
        if (m_AttackTimer > 0) Hide();
        m_AttackTimer = 0;
    }

    protected override void OnStep()
    {
        if (m_AttackTimer <= 0) return;
        m_AttackCDTimer -= Time.step;
        m_AttackTimer -= Time.step;
        if (m_AttackCDTimer < 0)
        {
            _TakeAttack();
            m_AttackCDTimer = m_Info.dsc;
        }
        if (m_AttackTimer <= 0) EndAttack();
    }

    /// <summary>The colliders of the enemies in its shape.</summary>
    protected abstract ReadOnlySpan<Hit> Find();

    private void _TakeAttack()
    {
        var touched = Find();
        strike.OnShields(touched, sceneObject.position, m_Info, m_myUnit, m_Faction);
        strike.OnHulls(touched, sceneObject.position, m_Info, m_myUnit, m_Faction, hitEffect);
    }

    private void Debuff(Unit struck)
    {
        if (m_DebuffName != "" && struck.buffList.Get(m_DebuffName) is null)
            Buff.CreateAndAdd(struck, skill, m_DebuffName, m_DebuffName, BuffGetMode.Normal);
    }
}
