namespace Game;

/// <summary>
/// A flame on a fire point. It scorches shields ten times a second and hulls in ticks, and goes out when nobody is in it.
/// </summary>
public sealed class RangeFlamer : MountedBullet
{
    private const float GROWTH_TIME = 0.1f;
    private const float lookInterval = 0.1f;

    /// <summary>Seconds that it burns into empty space.</summary>
    private const float patience = 0.5f;

    /// <summary>From this opening on it burns all around; below it, along a line.</summary>
    private const float wideArc = 16;
    private const float whiteLerpWhenUseFactionColor = 0.5f;

    [Param("distance")] public float distance;

    private readonly AreaStrike strike = new();
    private ParticleSystem m_PS = null!;
    private Gradient? ownColors;
    private AttackInfo m_Info = null!;
    private float _attackArc;

    /// <summary>Seconds that are left of the start-up and of the burn.</summary>
    private float m_GrowthTimer, m_AttackTimer;

    /// <summary>Seconds until the next look and the next tick, and those since somebody was in the flame.</summary>
    private float _detectTimer, _dscTimer, _attackBreakTimer;

    public override void OnNew(Model model, InfoBullet infoBullet, int faction)
    {
        base.OnNew(model, infoBullet, faction);
        m_PS = sceneObject.Find("FlamePS")!.Get<ParticleSystem>()!;
        ownColors = m_PS.colorOverLife;
        SetColor(Common.factions[faction].mainColor);
    }

    public void Init(Unit unit) => m_myUnit = unit;
    public bool IsAttacking() => m_AttackTimer > 0;

    public void Attack(AttackInfo attackInfo, float duration, float attackArc)
    {
        if (!isOwnerAlive) return;
        m_Info = attackInfo;
        _attackArc = attackArc;
        m_GrowthTimer = GROWTH_TIME;
        m_AttackTimer = duration;
        _detectTimer = _dscTimer = _attackBreakTimer = 0;
        m_PS.Play();
    }

    public void EndAttack()
    {
        m_AttackTimer = 0;
        if (m_PS != null) m_PS.Stop();
    }

    public void SetColor(float red, float green, float blue, float alpha) => SetColor(new Color(red, green, blue, alpha));
    public void SetColor(Color color) => m_PS.startColor = FactionTint.Of(color, whiteLerpWhenUseFactionColor, m_PS.startColor.min);

    /// <summary>Makes the flame dense, wide and red.</summary>
    public void ChangeFlame() => Shape(rate: 1000, opening: 120, Gradient.Parse("0:#F00,1:#FF000000"));

    public void ReChangeFlame() => Shape(rate: 300, opening: 60, ownColors);

    private void Shape(float rate, float opening, Gradient? colors)
    {
        m_PS.rate = rate;
        m_PS.arc = opening / 2;
        m_PS.colorOverLife = colors;
    }

    protected override void OnDisable() => EndAttack();

    protected override void OnStep()
    {
        if (KestGlobal.pause || !IsAttacking()) return;
        _attackBreakTimer += Time.step;
        if (m_GrowthTimer > 0)
        {
            m_GrowthTimer -= Time.step;
            return;
        }
        var goesOn = _TakeAttack();
        m_AttackTimer -= Time.step;
        if (!goesOn || m_AttackTimer <= 0) EndAttack();
    }

    private bool _TakeAttack()
    {
        if (m_myUnit == null) return false;
        _detectTimer -= Time.step;
        _dscTimer -= Time.step;
        if (_detectTimer > 0) return true;
        _detectTimer += lookInterval;

        var touched = Look(LayerManager.GetLayer(m_myUnit).oppUnitMask);
        strike.OnShields(touched, sceneObject.position, m_Info, m_myUnit, m_Faction);
        if (touched.Length > 0) _attackBreakTimer = 0;
        else if (_attackBreakTimer > patience) return false;

        if (_dscTimer > 0) return true;
        _dscTimer += m_Info.dsc;
        strike.OnHulls(touched, sceneObject.position, m_Info, m_myUnit, m_Faction);
        return true;
    }

    private Span<Hit> Look(int enemies) => _attackArc < wideArc
        ? AreaStrike.InArc(strike.FindAhead(sceneObject, distance, enemies), sceneObject, _attackArc)
        : strike.FindInCircle(sceneObject.position, distance, enemies);
}
