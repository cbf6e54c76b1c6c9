/*
 * Tests that UnitManager hands freed units out again, finds the nearest ones and empties itself
 * after a battle. The constructor restarts the engine, sets the battle state and initialises the
 * manager before each test, since all three are static and shared. Tests make units by hand or buy
 * them through the manager, free them, and then compare object identity: getting the same instance
 * back proves reuse.
 */
namespace ClientTests;

public class UnitManagerTests
{
    private readonly PlayerData[] players = [new() { playerId = 0 }, new() { playerId = 1 }];

    public UnitManagerTests()
    {
        Engine.Restart();
        Common.gameState = GameState.Battle;
        UnitManager.Init();
    }

    private static void Run(float seconds)
    {
        // Stops half a step early so that rounding drift in the summed 0.1 steps can't add or lose
        // a frame: Run(3.2f) gives 32 frames.
        for (var time = 0f; time < seconds - 0.05f; time += 0.1f) Engine.Frame(0.1f);
    }

    /// <summary>A unit as if its table had made it.</summary>
    private SimpleUnit MakeSimple(int player, string name, Unit? creator = null)
    {
        var place = new SceneObject(name);
        var unit = place.Add<SimpleUnit>();
        unit.New(place.Add<Model>());
        unit.player = players[player];
        unit.unitName = name;
        unit.hp = 100;
        unit.curHp = 100;
        // Together with player and unitName, the creator decides which later request may get this
        // unit back.
        unit._creator = creator;
        unit.part = place.Add<Part>();
        unit.part.InitEmpty();
        unit.state = UnitState.Valid;
        return unit;
    }

    private SimpleUnit Buy(int player, string name) => UnitManager.CreateSimpleUnit(players[player], name, 1, 0, useAttackDistance2: false);

    [Fact]
    public void AUnitIsUsedAgainByItsOwnKind()
    {
        var creator = MakeSimple(0, "carrier");
        var mine = MakeSimple(0, "fighter");
        var created = MakeSimple(0, "fighter", creator);
        var theirs = MakeSimple(1, "fighter");
        EngineObject.Destroy(creator.sceneObject);
        // The created fighter is freed before mine, so a lookup by name and player alone could
        // give it to the plain purchase below. Expecting mine there shows that creator-made units
        // are kept apart.
        foreach (var unit in new[] { created, theirs, mine }) unit.Free();
        Assert.Equal((false, false), (mine.sceneObject.activeSelf, mine.isAlive));
        Run(3.2f);
        Assert.Same(theirs, Buy(1, "fighter"));
        Assert.Same(mine, Buy(0, "fighter"));
        // The unit's first creator is destroyed, yet a different creator gets it: having had a
        // creator matters, not which one.
        Assert.Same(created, UnitManager.CreateSimpleUnitByCreator(players[0], "fighter", 1, 0, mine, false));
        Assert.Equal((2, 1, 3), (UnitManager.GetUnits(0).Count, UnitManager.GetUnits(1).Count, UnitManager.allUnits.Count));
    }

    [Fact]
    public void ANewLifeKeepsNothingOfTheLast()
    {
        var unit = MakeSimple(0, "fighter");
        var enemy = MakeSimple(1, "enemy");
        var damage = 10;
        unit.OnDamageBy(enemy, new TargetPick(), default, new AttackInfo(), false, 10, ref damage, null);
        Buff.CreateAndAdd(unit, null, "None", BuffGetMode.Normal);
        unit.curHp = 3;
        unit.channel = 2;
        unit.defenceBuffAdd = 50;
        unit.forbidMoveTime = 9;
        unit.forbidSkillTime = 9;
        unit.engine.moveSpeedBuffAddSpecial = 70;
        unit.outOfBattleField = true;
        unit.targetLocked = enemy;
        // ForceFree makes the unit available at once; no frame runs before the purchase that must
        // return it.
        unit.ForceFree();
        Assert.Same(unit, Buy(0, "fighter"));
        Assert.Equal((UnitState.Borning, 100, -1, 0), (unit.state, unit.curHp, unit.channel, unit.defenceBuffed));
        Assert.Equal((false, false, 0), (unit.isForbidMove, unit.isForbidSkill, unit.engine.moveSpeedBuffAddSpecial));
        Assert.Equal((0, 0, false), (unit.buffList.buffs.Count, unit.unitTakeDamage.Count, unit.outOfBattleField));
        Assert.Null(unit.targetLocked);
    }

    [Fact]
    public void TheNearestUnitsAreFound()
    {
        TestUnit Place(string name, float x, int lane)
        {
            var unit = TestUnit.Make(1, name, x);
            unit.channel = lane;
            // Units are listed by hand, farthest first, so the expected order can only come from
            // sorting by distance.
            UnitManager.GetUnits(1).AddLast(unit);
            return unit;
        }
        var from = Place("self", 0, 0);
        Place("far", 300, 0);
        Place("dead", 10, 0).curHp = 0;
        Place("near", 100, 1);
        Place("mid", 200, 0);
        string Names(float radius, bool checkChannel, Func<Unit, bool>? check = null) =>
            string.Join(' ', UnitManager.GetNearestUnits(from, 1, radius, checkChannel, check).Select(unit => unit.name));
        Assert.Equal("near mid far", Names(1000, false));
        // The radius is exclusive: far stands at exactly 300 and is left out, as near is at
        // exactly 100 below.
        Assert.Equal("near mid", Names(300, false));
        Assert.Equal("mid far", Names(1000, true));
        Assert.Equal("near far", Names(1000, false, unit => unit.name != "mid"));
        Assert.Equal("near", UnitManager.GetNearestUnit(from, 1, 1000, false, null)?.name);
        Assert.Null(UnitManager.GetNearestUnit(from, 1, 100, false, null));
    }

    [Fact]
    public void TheEndOfABattleLeavesNoUnits()
    {
        var unit = MakeSimple(0, "fighter");
        unit.ForceFree();
        Buy(0, "fighter");
        UnitManager.Clear();
        Engine.Frame(0.1f);
        // The local still holds its reference, so equality with null here means that the engine
        // object was destroyed.
        Assert.Equal((true, 0, 0), (unit == null, UnitManager.allUnits.Count, UnitManager.GetUnits(0).Count));
    }
}
