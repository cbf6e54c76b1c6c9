namespace Game;

/// <summary>A strip before its unit, as long as the radius of the attack.</summary>
public sealed class FixAOESustainedBox : SustainedArea
{
    private float m_Width;

    public void Attack(AttackInfo attackInfo, float duration, float width)
    {
        if (Begin(attackInfo, duration)) m_Width = width;
    }

    protected override ReadOnlySpan<Hit> Find()
    {
        var middle = sceneObject.position + sceneObject.up * (m_Info.aoeRadius / 2);
        return strike.FindInBox(middle, new Vector2(m_Width, m_Info.aoeRadius), sceneObject.angle, enemies);
    }
}
