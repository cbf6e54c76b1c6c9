namespace Game;

/// <summary>Mends a percentage of the hull over the cast of its skill.</summary>
public sealed class BuffBossRestoreHp : SelfHealBuff
{
    [Attr("hpRecoverPercent")] public float hpRecoverPercent;

    protected override int amount => Numbers.Truncate(hpRecoverPercent * unitOn.hp / 100 / Math.Max(srcSkill!.duration, step) * step);

    protected override void OnNew() => SetKind(BuffGainType.Buf, BuffGetMode.Special);
}
