/*
 * Turns overlaps between colliders into Begin, Stay and End calls on their scene objects, once for
 * each Run. The search goes from layers to colliders to exact tests and only collects pairs in
 * touching. Calls go out after it, because a component may switch colliders on or off and so
 * change the lists being walked. Between frames pairs remembers who touched, each entry with the
 * phase that last confirmed it.
 */
using nkast.Aether.Physics2D.Collision;

namespace Orrery;

/// <summary>Finds once a frame which colliders meet, and tells the components of their objects.</summary>
internal static class ContactPhase
{
    private static readonly Dictionary<(int, int), Pair> pairs = [];
    private static readonly List<Pair> ended = [];
    private static readonly List<Pair> touching = [];
    private static readonly List<Collider> near = [];
    private static int phase;

    /// <summary>
    /// A reset drops the pairs without telling their End.
    /// </summary>
    static ContactPhase() => Engine.OnReset(pairs.Clear);

    internal enum Stage { Begin, Stay, End }

    /// <summary>Two colliders that touch; a collider that was switched off and on again makes a new pair.</summary>
    private readonly record struct Pair(Collider first, int firstTurn, Collider second, int secondTurn, Meeting meeting,
        int phase, Stage stage)
    {
        internal (int, int) key => (firstTurn, secondTurn);
        internal bool firstIsOn => first.turn == firstTurn;
        internal bool secondIsOn => second.turn == secondTurn;
    }

    internal static void Run()
    {
        phase++;
        // Match reads isHeard of both layers, so this has to be settled before the first match.
        for (var layer = 0; layer < 32; layer++)
            if (LayerSpace.Of(layer) is { meets: not 0 } space) space.BeginPhase(phase);
        for (var a = 0; a < 32; a++)
            for (var b = a; b < 32; b++)
                if (Contacts.Meet(a, b)) Match(LayerSpace.Of(a), LayerSpace.Of(b));
        TellEnds();
        TellTouches();
    }

    // The many look for the few, so that only the tree of the few has to follow its colliders.
    private static void Match(LayerSpace many, LayerSpace few)
    {
        if (!many.isHeard && !few.isHeard) return;
        if (many.all.Count < few.all.Count) (many, few) = (few, many);
        foreach (var collider in many.all)
            if (collider.isHeard || few.isHeard) Seek(collider, few);
    }

    private static void Seek(Collider collider, LayerSpace space)
    {
        space.Find(ref collider.reach, near);
        foreach (var other in near)
        {
            // A search in its own layer also finds the collider itself; the shared object rules
            // that out.
            if (!collider.isHeard && !other.isHeard || ReferenceEquals(collider.sceneObject, other.sceneObject)) continue;
            // Inside one layer the older one finds the younger.
            if (ReferenceEquals(collider.space, space) && other.turn < collider.turn) continue;
            // The boxes in the tree have extra room, so the true ones are compared before the
            // costlier test.
            if (AABB.TestOverlap(ref collider.reach, ref other.reach)) Test(collider, other);
        }
        near.Clear();
    }

    private static void Test(Collider first, Collider second)
    {
        // The lower turn goes first, so that a pair has the same key whichever side searched.
        if (second.turn < first.turn) (first, second) = (second, first);
        var isKnown = pairs.ContainsKey((first.turn, second.turn));
        // A known pair is tested where it stands, which gives time 0; a new one along the frame's
        // way, to catch a fast collider between two places.
        var meet = isKnown ? Meeting.Here(first, second, out var meeting) : Meeting.OnTheWay(first, second, out meeting);
        if (meet) touching.Add(new Pair(first, first.turn, second, second.turn, meeting, phase, isKnown ? Stage.Stay : Stage.Begin));
    }

    private static void TellEnds()
    {
        foreach (var pair in touching) pairs[pair.key] = pair;
        // What this phase didn't confirm has parted, or lost a collider or its listeners.
        foreach (var pair in pairs.Values)
            if (pair.phase != phase) ended.Add(pair);
        foreach (var pair in ended) pairs.Remove(pair.key);
        foreach (var pair in ended) Tell(pair, Stage.End);
        ended.Clear();
    }

    private static void TellTouches()
    {
        // A shot that reaches two units in one frame hits the nearer one first.
        touching.Sort(static (a, b) => a.meeting.time == b.meeting.time
            ? a.key.CompareTo(b.key)
            : a.meeting.time.CompareTo(b.meeting.time));
        foreach (var pair in touching)
        {
            // An earlier call may have switched one off. A Begin is then forgotten untold, so that
            // no End follows; a Stay keeps its entry and ends in the next phase.
            if (pair.firstIsOn && pair.secondIsOn) Tell(pair, pair.stage);
            else if (pair.stage == Stage.Begin) pairs.Remove(pair.key);
        }
        touching.Clear();
    }

    private static void Tell(in Pair pair, Stage stage)
    {
        // Read before the first call, so that the second still hears of the contact if that call
        // switches it off.
        var secondIsOn = pair.secondIsOn;
        if (pair.firstIsOn) pair.first.sceneObject.TellContact(stage, new Contact(pair.second, pair.meeting.point, pair.meeting.normal));
        if (secondIsOn) pair.second.sceneObject.TellContact(stage, new Contact(pair.first, pair.meeting.point, -pair.meeting.normal));
    }
}
