/*
 * Lets the first damage through and then sets damage to zero until a timer runs out. The state
 * goes from Ready to Invincible to Spent, and only OnInit brings it back to Ready.
 */
namespace Game;

/// <summary>After the first damage its unit takes none for a moment, once.</summary>
public sealed class BuffDamageTriggerMiniInvincible : DamageTakenBuff
{
    private enum State { Ready, Invincible, Spent }

    [Attr("invincibleTime", keep = true)] public float invincibleTime = 1;
    [Attr("invincibleTimeLarge", keep = true)] public float invincibleTimeLarge = 1;
    [Attr("invincibleTimeVeryLarge", keep = true)] public float invincibleTimeVeryLarge = 1;
    private float invincibleTimer;
    private State state;

    protected override void OnNew()
    {
        base.OnNew();
        SetKind(BuffGainType.Buf, BuffGetMode.SkillPassive);
    }

    protected override void OnInit()
    {
        state = State.Ready;
        // The time is chosen once by size: above Large, exactly Large, or anything smaller.
        invincibleTimer = unitOn.unitSize switch
        {
            > UnitSize.Large => invincibleTimeVeryLarge,
            UnitSize.Large => invincibleTimeLarge,
            _ => invincibleTime,
        };
    }

    protected override void OnUpdate()
    {
        if (state != State.Invincible) return;
        invincibleTimer -= Time.step;
        if (invincibleTimer < 0) state = State.Spent;
    }

    protected override void OnDamageTaken(Unit? attacker, AttackInfo info, ref int damage)
    {
        // Tested before the state changes, so the triggering hit keeps its damage and the next
        // one, even in the same step, gets 0.
        if (state == State.Invincible) damage = 0;
        if (state != State.Ready) return;
        state = State.Invincible;
        ShowGood("MiniInvincible");
    }
}
