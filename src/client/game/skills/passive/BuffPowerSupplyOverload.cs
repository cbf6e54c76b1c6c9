namespace Game;

/// <summary>Punishes a design that draws more power than it has: its attack falls, and hull, shield and plates wear down.</summary>
public sealed class BuffPowerSupplyOverload : Buff
{
    private const float attackCutPercent = 75;
    private const float floorPercent = 20;
    private const float firstTick = 0.5f;
    private const float tick = 0.1f;
    private const float messageInterval = 2;

    /// <summary>After so many seconds the ship wears down faster.</summary>
    private const float graceTime = 10;

    private readonly float[] armorTimers = new float[3];
    private float hpTimer, shHpTimer, msgTimer, timer;

    protected override void OnNew() => SetKind(BuffGainType.Debuf, BuffGetMode.Special);

    protected override void OnInit()
    {
        Array.Fill(armorTimers, firstTick);
        (hpTimer, shHpTimer) = (firstTick, firstTick);
        msgTimer = 1;
        timer = 0;
    }

    public override void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo) =>
        buffedInfo.attack -= Percent.RoundedUp(attackCutPercent, orignInfo.attack);

    protected override void OnUpdate()
    {
        Warn();
        unitOn.curHp -= Wear(ref hpTimer, works: true, unitOn.curHp, unitOn.hp);
        if (unitOn.shield.Living() is { } shield) shield.curHp -= Wear(ref shHpTimer, shield.IsWork(), shield.curHp, shield.hp);
        for (var i = 0; i < unitOn.armors.Length; i++)
            if (unitOn.armors[i].Living() is { } plate)
                plate.curArmorHp -= Wear(ref armorTimers[i], plate.IsWork(), plate.curArmorHp, plate.armorHp);
        timer += Time.step;
    }

    private void Warn()
    {
        msgTimer -= Time.step;
        if (msgTimer > 0) return;
        msgTimer += messageInterval;
        ShowBad("PowerSupplyOverLoad", Above(1));
    }

    /// <summary>What a pool of hit points loses in this frame. Ticks that it was spared are made up later.</summary>
    private int Wear(ref float poolTimer, bool works, int left, int most)
    {
        poolTimer -= Time.step;
        if (poolTimer > 0 || !works || left <= Percent.RoundedUp(floorPercent, most)) return 0;
        poolTimer += tick;
        var secondsToEmpty = timer <= graceTime ? 10 : 3;
        return Percent.RoundedUp(100 * tick, most / secondsToEmpty);
    }
}
