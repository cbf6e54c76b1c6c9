namespace Game;

/// <summary>The next shot flies twice as far and is a critical hit of more than the usual strength.</summary>
public sealed class BuffRogue : Buff
{
    private bool hasFired;

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.SkillPassive);
    protected override void OnInit() => hasFired = false;

    public override void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo)
    {
        buffedInfo.MakeCritCertain();
        buffedInfo.bulletDistance *= 2;
        buffedInfo.critAttackAddPercent += 100;
    }

    /// <summary>A shot in flight still reads the values of its weapon, so the buff lasts until the next one is due.</summary>
    public override void OnFire(Weapon weapon, bool sustained, bool startOrEnd)
    {
        if (hasFired) unitOn.buffList.Cancel(this);
        hasFired = true;
    }
}
