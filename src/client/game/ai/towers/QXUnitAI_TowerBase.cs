namespace Game;

/// <summary>Hears that the base of a tower has died.</summary>
public delegate void OnTowerBaseEvent();

/// <summary>What the towers of a mission stand on: it takes no commands and only tells its death.</summary>
public sealed class QXUnitAI_TowerBase : QXUnitAI
{
    protected override void OnCreate() => unit = sceneObject.Get<Unit>()!;

    public void Init(int player, int chl, OnTowerBaseEvent callOnDead)
    {
        this.player = player;
        channel = chl;
        unitHpBar = UnitHpBars.Create("UnitHpBarNoShield", unit, player);
        unit.onDie += _ => callOnDead();
    }

    protected override void OnStep()
    {
        if (QXBattle.isGameStop) Halt();
    }
}
