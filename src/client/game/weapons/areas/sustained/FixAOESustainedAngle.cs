namespace Game;

/// <summary>A sector before its unit.</summary>
public sealed class FixAOESustainedAngle : SustainedArea
{
    private float m_AttackArc;

    public FixAOESustainedAngle() => strike.atRandomPoints = true;

    /// <param name="arc">The whole opening, in degrees.</param>
    public void Attack(AttackInfo attackInfo, float duration, float arc)
    {
        if (Begin(attackInfo, duration)) m_AttackArc = arc;
    }

    protected override ReadOnlySpan<Hit> Find() =>
        AreaStrike.InArc(strike.FindInCircle(sceneObject.position, m_Info.aoeRadius, enemies), sceneObject, m_AttackArc);
}
