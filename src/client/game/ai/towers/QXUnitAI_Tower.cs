namespace Game;

/// <summary>A tower of a mission: aims and fires as turrets do, and takes no commands.</summary>
public sealed class QXUnitAI_Tower : QXUnitAI
{
    private TowerAim? aim;

    protected override void OnCreate() => unit = sceneObject.Get<Unit>()!;

    public void Init(int player, int chl)
    {
        this.player = player;
        channel = chl;
        moveEndPosY = player == 0 ? QXConst.battleQXBasePosY : -QXConst.battleQXBasePosY;
        aim = new TowerAim(unit, player, chl);
        unitHpBar = UnitHpBars.Create("UnitHpBarNoShield", unit, player);
    }

    public override Unit? DetectTarget(Unit? curTarget, float searchRange) => aim?.Detect(curTarget, searchRange);

    protected override void OnStep()
    {
        aim?.Step(attackDistance);
        m_AttackTargetUnit = aim?.target;
    }
}
