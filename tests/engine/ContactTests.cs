/*
 * Checks contacts between moving colliders and the queries that look for colliders at a point,
 * along a ray or in an area. Contact tests build shapes, run a frame to give them a starting
 * place, move them and run another, then read what an Ear on the shot has logged. Query tests call
 * Contacts directly, mostly without a frame, and read the shared hit buffer through Names.
 */
namespace EngineTests;

public class ContactTests
{
    /// <summary>
    /// Layer numbers; queries take them as a mask, such as 1 &lt;&lt; ships.
    /// </summary>
    private const int shots = 18;
    private const int ships = 9;

    /// <summary>
    /// Reused by successive queries, so entries past the returned count may be left from an earlier
    /// one.
    /// </summary>
    private readonly Hit[] found = new Hit[16];

    public ContactTests()
    {
        Engine.Restart();
        // Contacts are reported for this pair; the fast shot test relies on two shots passing
        // through each other.
        Contacts.SetMeeting(shots, ships, true);
    }

    /// <summary>
    /// Logs the contact messages its object receives, in order, and keeps the latest contact for
    /// checks of point and normal.
    /// </summary>
    private sealed class Ear : Component
    {
        public readonly List<string> heard = [];
        public Contact last;
        public Action? onBegin;

        protected override void OnContactBegin(Contact contact)
        {
            // Logged before the callback, which may switch the object off.
            Note("begin", contact);
            onBegin?.Invoke();
        }

        protected override void OnContactStay(Contact contact) => Note("stay", contact);
        protected override void OnContactEnd(Contact contact) => Note("end", contact);

        private void Note(string what, Contact contact)
        {
            last = contact;
            // The other collider is gone when it was destroyed during the contact, so the entry
            // then has no name.
            heard.Add(contact.other != null ? $"{what} {contact.other.name}" : what);
        }

        /// <summary>
        /// Empties the log, so the next check sees just what came after this one.
        /// </summary>
        public string Take()
        {
            var text = string.Join(", ", heard);
            heard.Clear();
            return text;
        }
    }

    /// <summary>
    /// The radius is set when the collider is already in place, so this relies on changes counting
    /// at once.
    /// </summary>
    private static CircleCollider Circle(string name, float x, float y, float radius, int layer = ships)
    {
        var collider = new SceneObject(name) { layer = layer, position = new Vector3(x, y) }.Add<CircleCollider>();
        collider.radius = radius;
        return collider;
    }

    /// <summary>
    /// Stands at the origin, so until a test turns or mirrors it, its points are world positions.
    /// </summary>
    private static PolygonCollider Polygon(string name, params Vector2[] points)
    {
        var collider = new SceneObject(name) { layer = ships }.Add<PolygonCollider>();
        collider.points = points;
        return collider;
    }

    private static Ear Shot(float x, float y, float radius = 1)
    {
        var ear = Circle("shot", x, y, radius, shots).sceneObject.Add<Ear>();
        return ear;
    }

    private static void Frame() => Engine.Frame(0.02f);

    private string Names(int count) => string.Join(" ", found.Take(count).Select(hit => hit.collider.name));

    /// <summary>
    /// Computed contact points carry rounding, so a distance below 0.05 passes.
    /// </summary>
    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.05f, $"{actual}, not {expected}");

    [Fact]
    public void AFastShotMeetsTheFirstShipOnItsWay()
    {
        Circle("far", 0, 60, 5);
        var near = Circle("near", 0, 30, 5);
        Circle("beside", 20, 30, 5);
        Circle("friend", 0, 20, 5, shots);
        var shot = Shot(0, 0);
        // Ends the flight at the first ship: the far one lies on the way too, but must not be
        // heard.
        shot.onBegin = () => shot.sceneObject.SetActive(false);
        // Gives both their starting places; the next frame covers the way from here.
        Frame();
        shot.sceneObject.position = new Vector3(0, 100);
        near.sceneObject.position = new Vector3(0, 40);
        Frame();
        Assert.Equal("begin near", shot.Take());
        // The shot covers 100 while the ship moves 10 the same way. They touch when the gap 30 -
        // 90t equals the radii 1 + 5, so t = 0.267: the shot is at 26.67 and its rim at 27.67.
        Near(new Vector2(0, 27.67f), shot.last.point);
        // The normal points from the ship towards the shot.
        Near(new Vector2(0, -1), shot.last.normal);
    }

    [Fact]
    public void AShipThatCrossesAShotsWayIsMet()
    {
        var ship = Circle("ship", -50, 50, 5);
        var shot = Shot(0, 0);
        Frame();
        ship.sceneObject.position = new Vector3(50, 50);
        shot.sceneObject.position = new Vector3(0, 100);
        // At the end they are about 70 apart, but halfway both are at (0, 50), so testing end
        // positions alone would miss this.
        Frame();
        Assert.Equal("begin ship", shot.Take());
    }

    [Fact]
    public void TheFirstPhaseOnlyTestsWhereItStands()
    {
        Circle("ship", 0, 50, 5);
        var shot = Shot(0, 0);
        Frame();
        shot.sceneObject.SetActive(false);
        // Switching on again starts a new first phase: the way from 0 to 100 leads through the
        // ship but isn't swept.
        shot.sceneObject.SetActive(true);
        shot.sceneObject.position = new Vector3(0, 100);
        Frame();
        Assert.Equal("", shot.Take());
        shot.sceneObject.SetActive(false);
        // Now 3 from the ship's centre, less than the radii 5 + 1, so standing there is enough.
        shot.sceneObject.position = new Vector3(0, 47);
        shot.sceneObject.SetActive(true);
        Frame();
        Assert.Equal("begin ship", shot.Take());
        Near(new Vector2(0, -1), shot.last.normal);
    }

    [Fact]
    public void AContactLastsUntilTheyPartOrOneIsSwitchedOff()
    {
        var ship = Circle("ship", 0, 0, 10);
        var shot = Shot(0, 5);
        Frame();
        Frame();
        shot.sceneObject.position = new Vector3(0, 50);
        Frame();
        // One frame more than needed, to show that the end is told once.
        Frame();
        Assert.Equal("begin ship, stay ship, end ship", shot.Take());
        shot.sceneObject.position = default;
        Frame();
        // Switching off the other collider ends the contact for the shot, and switching it on
        // begins a new one.
        ship.enabled = false;
        Frame();
        ship.enabled = true;
        Frame();
        // A destroyed ship still ends the contact, but can't be named any more.
        EngineObject.Destroy(ship);
        Frame();
        Frame();
        Assert.Equal("begin ship, end ship, begin ship, end", shot.Take());
    }

    [Fact]
    public void RaysFindTheNearestFirstAndWhatHoldsTheirStart()
    {
        // Made out of order, so the expected order can come from the distance alone.
        Circle("b", 0, 50, 10);
        Circle("a", 0, 20, 5);
        Circle("around", 0, 0, 12);
        Circle("behind", 0, -30, 5);
        Circle("other", 0, 30, 5, shots);
        Assert.Equal("around a b", Names(Contacts.Ray(default, Vector2.up, 100, 1 << ships, found)));
        // The circle around the start counts as hit at 0; the others are met at 20 - 5 and 50 -
        // 10.
        Assert.Equal([0, 15, 40], found.Take(3).Select(hit => MathF.Round(hit.distance, 2)));
        Near(new Vector2(0, 40), found[2].point);
        Near(new Vector2(0, -1), found[2].normal);
        Assert.Equal("around a other b", Names(Contacts.Ray(default, Vector2.up, float.PositiveInfinity, Contacts.allLayers, found)));
        // Ends 1 short of a, whose rim is at 15.
        Assert.Equal("around", Names(Contacts.Ray(default, Vector2.up, 14, 1 << ships, found)));
        // Without a direction, what holds the start is still found.
        Assert.Equal("around", Names(Contacts.Ray(default, default, 100, 1 << ships, found)));
        // The count stops at the room in the buffer.
        Assert.Equal(1, Contacts.Ray(default, Vector2.up, 100, 1 << ships, found.AsSpan(0, 1)));
    }

    [Fact]
    public void HollowsOfAnOutlineStayOpen()
    {
        // Points on each other and on a line change nothing.
        Vector2[] hook = [new(0, 0), new(50, 0), new(100, 0), new(100, 0), new(100, 20), new(20, 20), new(20, 100), new(0, 100)];
        // An L: a foot 100 wide and 20 high, and an upright 20 wide and 100 high. The point (60,
        // 60) is in its bounding box but in the hollow.
        Polygon("hook", hook);
        Polygon("turned", hook).sceneObject.localAngle = 180;
        // Mirroring also reverses the direction in which the points run round.
        Polygon("mirrored", hook).sceneObject.localScale = new Vector3(-1, 1, 1);
        Assert.Equal("", Names(Contacts.Point(new Vector2(60, 60), 1 << ships, found)));
        Assert.Equal("hook", Names(Contacts.Point(new Vector2(60, 10), 1 << ships, found)));
        // Turned back by 180 degrees this is (10, 60), inside the upright.
        Assert.Equal("turned", Names(Contacts.Point(new Vector2(-10, -60), 1 << ships, found)));
        Assert.Equal("mirrored", Names(Contacts.Point(new Vector2(-10, 60), 1 << ships, found)));
        // Starts in the hollow and meets the inner side of the upright after 40.
        Assert.Equal("hook", Names(Contacts.Ray(new Vector2(60, 60), new Vector2(-1, 0), 50, 1 << ships, found)));
        Near(new Vector2(20, 60), found[0].point);
    }

    [Fact]
    public void AreasFindWhatTheyTouchInTheOrderOfEnabling()
    {
        var late = Circle("late", 10, 0, 5);
        Circle("first", 0, 12, 5);
        Circle("corner", 20, 20, 5);
        late.enabled = false;
        // Enabling again moves it behind the two that were made later.
        late.enabled = true;
        // Centres at 12 and 10 are within 10 + 5; the corner's, at about 28, isn't.
        Assert.Equal("first late", Names(Contacts.Circle(default, 10, 1 << ships, found)));
        Near(new Vector2(0, 7), found[0].point);
        Near(new Vector2(0, -1), found[0].normal);
        // Covers x 13 to 17 and y -5 to 25; both circles found just reach x 15.
        Assert.Equal("corner late", Names(Contacts.Box(new Vector2(15, 10), new Vector2(4, 30), 0, 1 << ships, found)));
        // Turned, it covers x 0 to 30 and y 8 to 12, which leaves the first alone.
        Assert.Equal("first", Names(Contacts.Box(new Vector2(15, 10), new Vector2(4, 30), 90, 1 << ships, found)));
        // The box ends just before the corner's circle, though their upright boxes overlap.
        Assert.Equal("", Names(Contacts.Box(new Vector2(14, 14), new Vector2(4, 30), 45, 1 << ships, found)));
    }

    [Fact]
    public void ChangesCountAtOnce()
    {
        var parent = new SceneObject("parent");
        var box = new SceneObject("box", parent) { layer = ships, localPosition = new Vector3(10, 0) }.Add<BoxCollider>();
        box.size = new Vector2(4, 2);
        Assert.Equal("box", Names(Contacts.Point(new Vector2(11.5f, 0), 1 << ships, found)));
        // No frame runs in this test, so queries must see a parent's change at once. The turn
        // takes the box from x 8 to 12 to y 8 to 12.
        parent.localAngle = 90;
        Assert.Equal("", Names(Contacts.Point(new Vector2(11.5f, 0), 1 << ships, found)));
        Assert.Equal("box", Names(Contacts.Point(new Vector2(0, 11.5f), 1 << ships, found)));
        parent.localScale = new Vector3(3, 3, 1);
        Near(new Vector2(0, 30), box.bounds.center);
        // Size 4 by 2, turned to 2 by 4 and tripled to 6 by 12, gives these halves.
        Near(new Vector2(3, 6), box.bounds.extents);
        box.sceneObject.layer = shots;
        Assert.Equal("", Names(Contacts.Point(new Vector2(0, 30), 1 << ships, found)));
        Assert.Equal("box", Names(Contacts.Point(new Vector2(0, 30), 1 << shots, found)));
        parent.SetActive(false);
        Assert.Equal("", Names(Contacts.Point(new Vector2(0, 30), 1 << shots, found)));
        parent.localAngle = 0;
        // Bounds still follow the parent while the box is switched off and hidden from queries.
        Near(new Vector2(30, 0), box.bounds.center);
    }

    [Fact]
    public void QueriesAgreeWithAPlainSearchWhileAllMove()
    {
        // The fixed seed makes a failing round repeatable, as long as the order of the draws stays
        // the same.
        var random = new Random(1);
        var all = Enumerable.Range(0, 200).Select(i => Circle($"{i}", 0, 0, 2 + i % 7)).ToList();
        var buffer = new Hit[200];
        for (var round = 0; round < 200; round++)
        {
            foreach (var one in all.Where(_ => random.Next(3) == 0))
            {
                one.sceneObject.position = new Vector3(random.Next(200), random.Next(200));
                if (random.Next(9) == 0) one.enabled = !one.enabled;
            }
            // Queries thus run both right after a frame and after moves that no frame has seen.
            if (round % 5 == 0) Frame();
            var (at, radius) = (new Vector2(random.Next(200), random.Next(200)), random.Next(30));
            // The plain rule to agree with: enabled, and centres no further apart than both radii,
            // touching included.
            var expected = all.Where(c => c.enabled && Vector2.Distance(c.sceneObject.position, at) <= c.radius + radius).ToHashSet();
            var count = Contacts.Circle(at, radius, 1 << ships, buffer);
            // Compared as sets, because the query has an order of its own; the buffer has room for
            // all 200.
            Assert.Equal(expected, buffer.Take(count).Select(hit => (CircleCollider)hit.collider).ToHashSet());
        }
    }
}
