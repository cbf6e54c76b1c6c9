namespace Game;

public delegate void OnTowerBaseEvent();

/// <summary>What the towers of a mission stand on: it takes no commands and only tells its death.</summary>
public sealed class QXUnitAI_TowerBase : QXUnitAI
{
    private OnTowerBaseEvent? callOnDead;

    protected override void OnCreate() => unit = sceneObject.Get<Unit>()!;

    public void Init(int player, int chl, OnTowerBaseEvent callOnDead)
    {
        (this.player, channel, this.callOnDead) = (player, chl, callOnDead);
        unitHpBar = UnitHpBars.Create("UnitHpBarNoShield", unit, player);
        unit.onDie += _ => this.callOnDead();
    }

    protected override void OnStep()
    {
        if (QXBattle.isGameStop) Halt();
    }
}
