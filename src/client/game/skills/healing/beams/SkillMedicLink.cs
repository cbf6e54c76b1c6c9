namespace Game;

/// <summary>Heals friends of its lane by beams: the wounded first, and those in front in advance.</summary>
public class SkillMedicLink : MedicBeamSkill
{
    /// <summary>New beams reach only to this part of the radius, so that they don't break at once.</summary>
    private const float closeness = 0.9f;

    private static readonly Comparison<(Unit unit, float distance)> nearestFirst = (a, b) => a.distance.CompareTo(b.distance);
    private static readonly Comparison<(Unit unit, float distance)> frontFirst = (a, b) => b.unit.position.y.CompareTo(a.unit.position.y);

    [Attr("count")] public int count;

    private readonly List<(Unit unit, float distance)> wounded = new(capacity: 32);
    private readonly List<(Unit unit, float distance)> healthy = new(capacity: 32);

    protected override int beamCount => count;
    protected override float interval => 0.5f;

    /// <summary>A unit that carries a buff of this name gets no beam.</summary>
    protected virtual string excludingBuff => nameof(MedicLink);

    protected override void Relink(QXUnitAI ai)
    {
        if (links.TrueForAll(static link => link.inMedic)) return;
        FindFriends(ai);
        wounded.Sort(nearestFirst);
        healthy.Sort(frontFirst);
        foreach (var link in links)
            if (!link.inMedic && wounded.Count > 0) LinkFirst(link, wounded);
        // Also those whose wounded friend was out of reach or had a beam already.
        foreach (var link in links)
            if (!link.inLink && healthy.Count > 0) LinkFirst(link, healthy);
    }

    private static void LinkFirst(MedicLink link, List<(Unit unit, float distance)> friends)
    {
        link.Link(friends[0].unit);
        friends.RemoveAt(0);
    }

    private void FindFriends(QXUnitAI ai)
    {
        wounded.Clear();
        healthy.Clear();
        if (ai.channel < 0) return;
        for (var node = QXBattle.chlUnits![ai.player][ai.channel].First; node is not null; node = node.Next)
        {
            if (node.Value == null || node.Value == ai || node.Value.unit == null) continue;
            var friend = node.Value.unit;
            var distance = KestDir2D.DistanceSqr(friend.position, ai.unit.position);
            if (!friend.isAlive || !CanHeal(friend) || distance >= radius * radius * closeness * closeness) continue;
            if (friend.buffList.Get(excludingBuff) is null) (friend.curHp < friend.hp ? wounded : healthy).Add((friend, distance));
        }
    }

    protected virtual bool CanHeal(Unit friend) =>
        friend.defenceType != DefenceType.Mini && !QXBattle.IsOutOfBattleFieldMax(friend.position, 0);
}
