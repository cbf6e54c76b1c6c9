namespace Game;

/// <summary>Makes its unit take more damage for a while, of one type or with Normal of all.</summary>
public sealed class BuffDebCorrosion : DamageTakenBuff
{
    [Attr("effectTime")] public float effectTime;
    [Attr("damageByUpPercent")] public float damageByUpPercent;
    [Param("corrosionType")] public DamageType corrosionType;

    protected override void OnInit()
    {
        duration = effectTime;
        ShowBad("Corrosion", Above(1));
    }

    protected override void OnDamageTaken(Unit? attacker, AttackInfo info, ref int damage)
    {
        if (corrosionType == DamageType.Normal || corrosionType == info.damageType) damage = Percent.Of(100 + damageByUpPercent, damage);
    }
}
