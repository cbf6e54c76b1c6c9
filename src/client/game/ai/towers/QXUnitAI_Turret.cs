namespace Game;

/// <summary>Aims and fires the turret of a lane base; it takes no commands.</summary>
public sealed class QXUnitAI_Turret : Component
{
    private TowerAim? aim;

    public Unit unit { get; private set; } = null!;
    public int player { get; private set; }
    public int channel { get; private set; }
    public IUnitHpBar? unitHpBar { get; private set; }
    public Unit? m_AttackTarget => aim?.target;

    /// <summary>Without a loaded weapon only what touches it is near enough.</summary>
    public float attackDistance => unit is SimpleUnit { weapon: { weaponInfo: not null } weapon } ? weapon.fireDistanceBuffed : 0;

    protected override void OnCreate() => unit = sceneObject.Get<Unit>()!;

    public void Init(int player, int channel)
    {
        this.player = player;
        this.channel = channel;
        aim = new TowerAim(unit, player, channel);
        unitHpBar = UnitHpBars.Create("UnitHpBarNoShield", unit, player);
    }

    protected override void OnStep() => aim?.Step(attackDistance);
}
