namespace Game;

/// <summary>
/// Strikes what an area touches, each unit once: first all working shields, then the hulls that stand behind no shield, neither their own
/// nor that of another unit around them.
/// </summary>
public sealed class AreaStrike
{
    private readonly Hit[] hits = new Hit[256];

    /// <summary>Told of each unit that was struck.</summary>
    public Action<Unit>? onStruck;

    private readonly TargetPick targetPick = new();
    private readonly AttackUtils.AttackRangeFilter m_Filter = new();

    public void Circle(Vector3 center, float radius, int mask, AttackInfo info, Unit? unit, int faction) =>
        Run(FindInCircle(center, radius, mask), center, info, unit, faction);

    /// <summary>The colliders in a circle, until the next search.</summary>
    public ReadOnlySpan<Hit> FindInCircle(Vector3 center, float radius, int mask) =>
        hits.AsSpan(0, Contacts.Circle(center, radius, mask, hits));

    /// <summary>The same in a turned rectangle.</summary>
    public ReadOnlySpan<Hit> FindInBox(Vector3 center, Vector2 size, float angle, int mask) =>
        hits.AsSpan(0, Contacts.Box(center, size, angle, mask, hits));

    public void Run(ReadOnlySpan<Hit> touched, Vector3 from, AttackInfo info, Unit? unit, int faction, string hitEffect = Const.NONE_EFFECT)
    {
        m_Filter.Clear();
        foreach (var atShields in (ReadOnlySpan<bool>)[true, false])
            foreach (ref readonly var hit in touched)
            {
                if (!IsNext(hit, atShields)) continue;
                var struck = targetPick.ownUnit!;
                info.AttackOn(targetPick, from, unit, hitEffect, faction, null);
                onStruck?.Invoke(struck);
            }
    }

    private bool IsNext(in Hit hit, bool atShields)
    {
        if (!targetPick.From(hit)) return false;
        targetPick.ToShield();
        if (targetPick.shield != null != atShields) return false;
        return (atShields || !targetPick.ownUnit!.IsProjectByOtherShield()) && m_Filter.Test(targetPick);
    }
}
