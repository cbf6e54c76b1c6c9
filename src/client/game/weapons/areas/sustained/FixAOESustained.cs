/*
 * Strikes a circle in ticks through SustainedArea, which counts down the time and calls Find for
 * each tick.
 */
namespace Game;

/// <summary>A circle around its unit; unlike the other shapes it stops as soon as it is told to.</summary>
public sealed class FixAOESustained : SustainedArea
{
    public FixAOESustained() => strike.atRandomPoints = true;

    protected override string hitEffect => m_Info.hitEffect;

    private bool isTraced => m_myUnit != null && m_myUnit.isAssemblyUnit;
    private string trace => $"[{m_myUnit!.name}-{Numbers.Text(m_myUnit.playerId)}]{name}";

    public void Attack(AttackInfo attackInfo, float duration)
    {
        if (isOwnerAlive && isTraced) KestLog.Debug($"FixAOESustained.Attack: {trace}, duration={Numbers.Text(duration)}");
        // While an attack runs, this only swaps numbers and time; the tick countdown stays.
        Begin(attackInfo, duration);
    }

    public override void EndAttack()
    {
        base.EndAttack();
        // With no time left, OnStep returns early and the next Attack counts as new, replaying the
        // effect.
        m_AttackTimer = 0;
        if (isTraced) KestLog.Debug($"FixAOESustained.EndAttack: {trace}");
    }

    protected override ReadOnlySpan<Hit> Find() => strike.FindInCircle(sceneObject.position, m_Info.aoeRadius, enemies);
}
