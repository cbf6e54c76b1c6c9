namespace Game;

/// <summary>
/// Strikes what an area touches, each unit once: first all working shields, then the hulls that stand behind no shield, neither their own
/// nor that of another unit around them.
/// </summary>
/// <param name="capacity">How many colliders it can touch at once.</param>
public sealed class AreaStrike(int capacity = 256)
{
    /// <summary>Told of each unit that was struck.</summary>
    public Action<Unit>? onStruck;

    /// <summary>Units are struck anywhere, not where the area touches them.</summary>
    public bool atRandomPoints;

    private readonly Hit[] hits = new Hit[capacity];
    private readonly TargetPick targetPick = new();
    private readonly AttackUtils.AttackRangeFilter m_Filter = new();

    public void Circle(Vector3 center, float radius, int mask, AttackInfo info, Unit? unit, int faction) =>
        Run(FindInCircle(center, radius, mask), center, info, unit, faction);

    /// <summary>The colliders in a circle, until the next search.</summary>
    public Span<Hit> FindInCircle(Vector3 center, float radius, int mask) => hits.AsSpan(0, Contacts.Circle(center, radius, mask, hits));

    /// <summary>What can be hit in a turned rectangle.</summary>
    public Span<Hit> FindInBox(Vector3 center, Vector2 size, float angle, int mask) =>
        hits.AsSpan(0, Contacts.Box(center, size, angle, mask, hits));

    /// <summary>What can be hit along the way that an object faces.</summary>
    public Span<Hit> FindAhead(SceneObject from, float length, int mask) =>
        hits.AsSpan(0, Contacts.Ray(from.position, from.up, length, mask, hits));

    /// <summary>Keeps of what was found the part that lies before an object, in an opening of so many degrees.</summary>
    public static Span<Hit> InArc(Span<Hit> found, SceneObject from, float arc)
    {
        var kept = 0;
        foreach (var hit in found)
        {
            var way = hit.point - (Vector2)from.position;
            var angle = way == Vector2.zero ? 0 : KestDir2D.CalAngle(way, from.angle);
            if (angle < arc / 2) found[kept++] = hit;
        }
        return found[..kept];
    }

    public void Run(
        ReadOnlySpan<Hit> touched, Vector3 from, AttackInfo info, Unit? unit, int faction, string hitEffect = Const.NONE_EFFECT)
    {
        OnShields(touched, from, info, unit, faction, hitEffect);
        OnHulls(touched, from, info, unit, faction, hitEffect);
    }

    /// <summary>The first half of a strike.</summary>
    public void OnShields(
        ReadOnlySpan<Hit> touched, Vector3 from, AttackInfo info, Unit? unit, int faction, string hitEffect = Const.NONE_EFFECT)
    {
        m_Filter.Clear();
        foreach (ref readonly var hit in touched)
            if (Pick(hit, from) && targetPick.shield != null) Strike(from, info, unit, faction, hitEffect);
    }

    /// <summary>The second half, which spares whom the first has struck.</summary>
    public void OnHulls(
        ReadOnlySpan<Hit> touched, Vector3 from, AttackInfo info, Unit? unit, int faction, string hitEffect = Const.NONE_EFFECT)
    {
        foreach (ref readonly var hit in touched)
            if (Pick(hit, from) && targetPick.shield == null && !targetPick.ownUnit!.IsProjectByOtherShield())
                Strike(from, info, unit, faction, hitEffect);
    }

    private bool Pick(in Hit hit, Vector3 from)
    {
        var isPicked = atRandomPoints ? targetPick.From(hit.collider, from, randomPoint: true, 0) : targetPick.From(hit);
        if (isPicked) targetPick.ToShield();
        return isPicked;
    }

    private void Strike(Vector3 from, AttackInfo info, Unit? unit, int faction, string hitEffect)
    {
        var struck = targetPick.ownUnit!;
        if (!m_Filter.Test(struck)) return;
        info.AttackOn(targetPick, from, unit, hitEffect, faction, null);
        onStruck?.Invoke(struck);
    }
}
