namespace Game;

/// <summary>The next shot flies twice as far and is a critical hit of more than the usual strength.</summary>
public sealed class BuffRogue : Buff
{
    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.SkillPassive);

    public override void OnCalcAttackInfo(AttackInfo orignInfo, AttackInfo buffedInfo)
    {
        buffedInfo.MakeCritCertain();
        buffedInfo.bulletDistance *= 2;
        buffedInfo.critAttackAddPercent += 100;
    }

    public override void OnFire(Weapon weapon, bool sustained, bool startOrEnd) => unitOn.buffList.Cancel(this);
}
