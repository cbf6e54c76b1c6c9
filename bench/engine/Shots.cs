/*
 * Loads the contacts with 300 ships, 1500 fast shots and 150 queries a frame. SetUp makes all
 * objects through Make, and Frame adds the queries, which start from the ships' current places.
 * Flight moves both kinds and puts them back into the field; a shot also starts anew after a
 * contact. No object is made after SetUp, so the load stays even.
 */
namespace Bench;

/// <summary>A large battle as the contacts see it.</summary>
public sealed class Shots : SteadyScene
{
    private const int shipLayer = 8;
    private const int shotLayer = 19;
    private const float field = 3000;

    private readonly List<SceneObject> ships = [];
    /// <summary>
    /// One buffer for all queries, each writing over the last one's hits, which spares an array for
    /// each call.
    /// </summary>
    private readonly Hit[] hits = new Hit[256];

    public override string name => "shots";
    protected override double? aim => 1.5;
    protected override string what => "300 units, 1500 swept shots, 100 rays, 50 areas";

    protected override void SetUp()
    {
        Contacts.SetMeeting(shotLayer, shipLayer, true);
        for (var i = 0; i < 300; i++)
        {
            var ship = Make<Flight>(shipLayer, speed: 100);
            // A third of the ships are circles with radii from 20 to 60, the rest boxes 30 wide
            // and 60 to 99 long.
            if (i % 3 == 0) ship.Add<CircleCollider>().radius = 20 + i % 5 * 10;
            else ship.Add<BoxCollider>().size = new Vector2(30, 60 + i % 40);
            ships.Add(ship);
        }
        for (var i = 0; i < 1500; i++) Make<Shot>(shotLayer, speed: 1500).Add<CircleCollider>().radius = 4;
    }

    protected override void Frame()
    {
        base.Frame();
        // The mask has only the ships' bit set, 1 << 8 = 256, so the 1500 shots are left out of
        // the search.
        for (var i = 0; i < 100; i++) Contacts.Ray(ships[i].position, ships[i].up, 800, 1 << shipLayer, hits);
        for (var i = 0; i < 40; i++) Contacts.Circle(ships[i].position, 150, 1 << shipLayer, hits);
        for (var i = 0; i < 10; i++) Contacts.Box(ships[i].position, new Vector2(60, 600), ships[i].angle, 1 << shipLayer, hits);
    }

    private static SceneObject Make<T>(int layer, float speed) where T : Flight
    {
        var made = new SceneObject("x") { layer = layer, position = Flight.Anywhere(), localAngle = EngineRandom.Range(0, 360) };
        made.Add<T>().speed = speed;
        return made;
    }

    /// <summary>Flies straight on, and starts anew when it leaves the field.</summary>
    private class Flight : Component
    {
        public float speed;

        internal static Vector3 Anywhere() => new(EngineRandom.value * field, EngineRandom.value * field);

        protected override void OnStep()
        {
            // With a step of 0.02 s, a shot at 1500 would move 30 units, well over its own width
            // of 8; that is why shots have to be swept. The edges of the field count as outside.
            var next = sceneObject.position + sceneObject.up * (speed * Time.step);
            if (next is { x: > 0 and < field, y: > 0 and < field }) sceneObject.position = next;
            else StartAnew();
        }

        /// <summary>What comes from a pool is switched off meanwhile.</summary>
        protected void StartAnew()
        {
            sceneObject.SetActive(false);
            sceneObject.position = Anywhere();
            sceneObject.SetActive(true);
        }
    }

    private sealed class Shot : Flight
    {
        private bool hasHit;

        protected override void OnContactBegin(Contact contact) => hasHit = true;

        protected override void OnStep()
        {
            // The callback only sets the flag and the next step acts on it, so several contacts in
            // between lead to one new start.
            if (hasHit) StartAnew();
            else base.OnStep();
            // Cleared last, so a contact reported during StartAnew would be dropped too.
            hasHit = false;
        }
    }
}
