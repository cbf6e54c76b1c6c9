/*
 * Loads the contact system with a crowd of ships and fast shots that drift over a square field,
 * plus queries around the first ships. The constructor fills the scene once; each Frame steps the
 * engine, where Drift moves the objects and notes contacts, and then makes the queries. The random
 * numbers have a fixed seed, so each run starts from the same places.
 */
namespace Bench;

/// <summary>300 units and 1,500 swept shots, with 100 rays and 50 area queries a frame.</summary>
internal sealed class ShotsBench
{
    private const int shipLayer = 8;
    private const int shotLayer = 19;
    private const float field = 3000;

    private readonly Random random = new(7);
    private readonly List<SceneObject> ships = [];
    /// <summary>
    /// One buffer serves all queries, so none needs its own; the hits aren't read, as only the work
    /// of finding them matters.
    /// </summary>
    private readonly Hit[] hits = new Hit[256];

    internal ShotsBench()
    {
        Contacts.SetMeeting(shotLayer, shipLayer, true);
        for (var i = 0; i < 300; i++)
        {
            var ship = Place(shipLayer);
            // A third are circles of radius 20 to 60, the others boxes 60 to 99 long. For i = 9
            // the radius is 20 + 4 * 10 = 60.
            if (i % 3 == 0) ship.Add<CircleCollider>().radius = 20 + i % 5 * 10;
            else ship.Add<BoxCollider>().size = new Vector2(30, 60 + i % 40);
            ship.Add<Drift>().speed = 100;
            ships.Add(ship);
        }
        for (var i = 0; i < 1500; i++)
        {
            var shot = Place(shotLayer);
            shot.Add<CircleCollider>().radius = 4;
            shot.Add<Drift>().speed = 1500;
        }
    }

    internal void Frame()
    {
        Engine.Frame(1 / 60f);
        for (var i = 0; i < 100; i++) Contacts.Ray(ships[i].position, ships[i].up, 800, 1 << shipLayer, hits);
        for (var i = 0; i < 40; i++) Contacts.Circle(ships[i].position, 150, 1 << shipLayer, hits);
        for (var i = 0; i < 10; i++) Contacts.Box(ships[i].position, new Vector2(60, 600), ships[i].angle, 1 << shipLayer, hits);
    }

    private SceneObject Place(int layer) => new("x")
    {
        layer = layer,
        position = new Vector3(random.NextSingle() * field, random.NextSingle() * field),
        localAngle = random.Next(360),
    };

    /// <summary>Flies straight on; after a hit or at the edge of the field it is switched off and starts anew, as pooled shots do.</summary>
    private sealed class Drift : Component
    {
        public float speed;
        private bool hasHit;

        protected override void OnStep()
        {
            var next = sceneObject.position + sceneObject.up * (speed * Time.step);
            // The field is added first because % keeps the sign: -5 becomes 2995, and 3010 becomes
            // 10.
            var inside = new Vector3((next.x + field) % field, (next.y + field) % field);
            // The position is set between switching off and on, so a jump to the far side isn't
            // made by an active object.
            if (inside != next || hasHit) sceneObject.SetActive(false);
            sceneObject.position = inside;
            sceneObject.SetActive(true);
            hasHit = false;
        }

        /// <summary>
        /// The hit is only noted here; the next OnStep acts on it and clears it.
        /// </summary>
        protected override void OnContactBegin(Contact contact) => hasHit = true;
    }
}
