namespace Game;

/// <summary>Looks now and then whether a unit is far ahead of its side on the lane; guards don't count for others.</summary>
/// <param name="distance">How far ahead of the next unit counts as far.</param>
/// <param name="fieldHalfHeight">Units farther from the middle don't count.</param>
/// <param name="leadsAlone">Whether a unit without any others on its lane counts as far ahead.</param>
internal sealed class LaneLead(float firstLookAfter, float distance, float fieldHalfHeight, bool leadsAlone)
{
    private const float interval = 0.75f;

    private float timer = firstLookAfter;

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
        return leadsAlone;
    }

    private bool Counts(QXUnitAI ai)
    {
        if (ai == null || ai.unit == null || !ai.unit.isAlive) return false;
        return MathF.Abs(ai.unit.position.y) <= fieldHalfHeight && !IsGuard(ai.unit.unitName);
    }

    private static bool IsGuard(string unitName) =>
        unitName.EndsWith("_Guard", StringComparison.Ordinal) || unitName.EndsWith("_ShootGuard", StringComparison.Ordinal);
}
