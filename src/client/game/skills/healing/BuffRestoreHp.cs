namespace Game;

/// <summary>Mends a percentage of the hull each second.</summary>
public sealed class BuffRestoreHp : SelfHealBuff
{
    [Attr("hpRecoverPercent")] public int hpRecoverPercent;

    protected override int amount => Math.Max(1, (int)((long)unitOn.hp * hpRecoverPercent / 100 / stepsPerSecond));

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.SkillPassive);
}
