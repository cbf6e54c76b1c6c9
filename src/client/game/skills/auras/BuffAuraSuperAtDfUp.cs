namespace Game;

/// <summary>Softens each hit on those in an aura and strikes back; the aura's own unit gets twice as much of both as the others.</summary>
public sealed class BuffAuraSuperAtDfUp : DamageTakenBuff
{
    [Attr("damageReducePercent")] public float damageReducePercent;
    [Attr("counterattackPercent")] public float counterattackPercent;

    private readonly AttackInfo counter = new();
    private readonly TargetPick attackerPick = new();

    protected override void OnNew()
    {
        base.OnNew();
        SetKind(BuffGainType.Buf, BuffGetMode.Aura);
        duration = 0.5f;
        counter.srcBuff = this;
    }

    protected override void OnInit()
    {
        if (unitOn == srcSkill?.unit) return;
        damageReducePercent /= 2;
        counterattackPercent /= 2;
    }

    protected override void OnStart() => ShowGood("SuperAtDfUp");

    protected override void OnDamageTaken(Unit? attacker, AttackInfo info, ref int damage)
    {
        damage = Percent.Of(100 - damageReducePercent, damage);
        // Two carriers would strike back at each other without end.
        if (info.srcBuff is not BuffAuraSuperAtDfUp) StrikeBack(attacker, Percent.Of(counterattackPercent, info.attack));
    }

    private void StrikeBack(Unit? attacker, int attack)
    {
        if (attack < 1 || !attackerPick.FromInner(attacker)) return;
        counter.attack = attack;
        counter.CalcF();
        counter.AttackOn(attackerPick, unitOn.position, unitOn, unitOn.faction, null);
    }
}
