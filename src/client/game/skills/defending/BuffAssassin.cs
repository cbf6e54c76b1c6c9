namespace Game;

/// <summary>Keeps all damage from an assassin for the last moment of its approach; its AI says when.</summary>
public sealed class BuffAssassin : DamageTakenBuff
{
    private const float invincibleTime = 1.5f;

    public float timerInvincible;

    public void StartInvincible() => timerInvincible = invincibleTime;
    public void EndInvincible() => timerInvincible = 0;

    protected override void OnNew()
    {
        base.OnNew();
        SetKind(BuffGainType.Buf, BuffGetMode.SkillPassive);
    }

    protected override void OnInit() => EndInvincible();

    protected override void OnUpdate()
    {
        if (timerInvincible > 0) timerInvincible -= Time.step;
    }

    protected override void OnDamageTaken(Unit? attacker, AttackInfo info, ref int damage)
    {
        if (timerInvincible > 0) damage = 0;
    }
}
