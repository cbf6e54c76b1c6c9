/*
 * Gives the tests a unit whose values stay as they set them, because the methods that would
 * recalculate it are empty. Make builds a bare living unit, and MakeSolid builds on it by adding
 * colliders for the hull and, if wanted, a shield. Join adds an AI that does nothing and enters
 * both in the battle. Kills and assists are noted in a list on the unit itself.
 */
namespace ClientTests;

/// <summary>A unit without parts, so that tests set its values themselves.</summary>
internal sealed class TestUnit : Unit
{
    public readonly List<string> heard = [];

    public override int powerSupply { get; set; }
    public override Model? model => sceneObject.Get<Model>();
    public override int score => 0;

    public override void Recalc() { }
    public override void SetLevel(int level, int star, bool recalc) { }
    public override void SetUseAttackDistance2(bool useAttackDistance2, bool recalc) { }
    public override void OnKillEnemy(Unit unitKilled) => heard.Add($"killed {unitKilled.name}");
    public override void OnKillAssist(Unit unitKilled) => heard.Add($"helped {unitKilled.name}");
    /// <summary>
    /// Opens the inherited crediting of a kill to tests; the outcome shows in the heard list of the
    /// units credited.
    /// </summary>
    public void KilledBy(Unit? attacker) => CreditKill(attacker);

    public static TestUnit Make(int playerId, string name = "unit", float x = 0, float y = 0, float radius = 10)
    {
        var place = new SceneObject(name) { localPosition = new Vector3(x, y) };
        // The model must be on the same scene object, since the model property looks it up there.
        place.Add<Model>().boundRadius = radius;
        var unit = place.Add<TestUnit>();
        unit.player = new PlayerData { playerId = playerId };
        unit.unitName = name;
        unit.hp = 100;
        unit.curHp = 100;
        unit.defenceType = DefenceType.Light;
        unit.unitType = UnitType.Ship;
        unit.state = UnitState.Valid;
        return unit;
    }

    /// <summary>A unit with a body that attacks can touch, and with a radius above 0 a shield around it.</summary>
    public static TestUnit MakeSolid(int playerId, string name, float y, float shieldRadius = 0)
    {
        var unit = Make(playerId, name, y: y);
        AddCollider(unit, unit.sceneObject, "Unit", 10);
        if (shieldRadius > 0)
        {
            var shield = new SceneObject("Shield").Add<Shield>();
            unit.shield = shield;
            shield.hp = 100;
            shield.shieldRadiusX = shieldRadius;
            shield.shieldRadiusY = shieldRadius;
            shield.Init(unit);
            // Centres the shield on its unit, so its edge is at the unit's place plus or minus the
            // radius.
            shield.sceneObject.localPosition = default;
            AddCollider(unit, shield.sceneObject, "Shield", shieldRadius);
        }
        // A frame of no length lets the engine handle the new objects while no time passes for the
        // test.
        Engine.Frame(0);
        return unit;
    }

    /// <summary>
    /// Hull and shield share the layer of their unit; only the tag tells which of the two was
    /// touched.
    /// </summary>
    private static void AddCollider(Unit unit, SceneObject place, string tag, float radius)
    {
        (place.tag, place.layer) = (tag, LayerManager.GetLayer(unit).unitLayer);
        place.Add<CircleCollider>().radius = radius;
    }

    /// <summary>Puts it on a lane, or with -1 beside them, and registers it with the battle.</summary>
    public QXUnitAI Join(int lane, int buildPoint = 2)
    {
        var ai = sceneObject.Add<TestAI>();
        ai.unit = this;
        ai.player = playerId;
        ai.channel = lane;
        ai.isOtherUnit = lane < 0;
        ai.buildPoint = buildPoint;
        channel = lane;
        QXBattle.AddUnit(this, ai);
        return ai;
    }

    /// <summary>An AI that leaves its unit alone.</summary>
    private sealed class TestAI : QXUnitAI
    {
        /// <summary>
        /// Doesn't call the base, so no command is carried out and the unit stays where the test
        /// put it.
        /// </summary>
        protected override void OnStep() { }
    }
}
