namespace Game;

/// <summary>Looks now and then whether a unit is far ahead of its side on the lane; guards don't count for others.</summary>
internal sealed class LaneLead(float first, float distance, float field)
{
    private const float interval = 0.75f;

    private float timer = first;

    internal bool isFirst { get; private set; }

    internal void Update(QXUnitAI own)
    {
        timer -= Time.step;
        if (timer > 0) return;
        timer = interval;
        isFirst = IsAhead(own);
    }

    private bool IsAhead(QXUnitAI own)
    {
        if (own.friends is not { } friends) return false;
        var isPassed = false;
        for (var node = friends.First; node is not null; node = node.Next)
        {
            if (node.Value == own) isPassed = true;
            else if (Counts(node.Value)) return isPassed && MathF.Abs(own.unit.position.y - node.Value.unit.position.y) >= distance;
        }
        return true;
    }

    private bool Counts(QXUnitAI ai) => ai != null && ai.unit != null && ai.unit.isAlive && MathF.Abs(ai.unit.position.y) <= field
        && !ai.unit.unitName.EndsWith("_Guard", StringComparison.Ordinal)
        && !ai.unit.unitName.EndsWith("_ShootGuard", StringComparison.Ordinal);
}
