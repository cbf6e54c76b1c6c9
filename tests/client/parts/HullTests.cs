/*
 * Checks how units steer, turn, dodge and drift by stepping a simulated battle in fixed frames and
 * comparing rounded places. xUnit builds the class anew for each case, so the constructor first
 * resets tables and battle state. A test then builds a unit with Make, gives it commands, lets Run
 * advance the engine and reads the result through Place. The expected numbers rest on a speed of
 * 100 and a turn rate of 90 degrees, so changing either in Make shifts them.
 */
using Engine = Orrery.Engine;

namespace ClientTests;

/// <summary>Ships drive where they are told to, each kind in its own way.</summary>
public class HullTests
{
    /// <summary>
    /// At the speeds set in Make, one frame moves a ship 10 units or turns it 9 degrees.
    /// </summary>
    private const float frame = 0.1f;

    public HullTests()
    {
        // Begin restarts the engine, so it has to come before the scene objects below are added.
        PartTables.Begin();
        LayerManager.Init();
        Common.gameState = GameState.Battle;
        var battle = new SceneObject("Battle");
        battle.Add<RVO2DSimulator>();
        battle.Add<QXBattle>();
    }

    /// <summary>Drives 100 and turns 90 degrees a second.</summary>
    private static SimpleUnit Make(string moveType, string defenceType = "Light")
    {
        PartTables.LoadSimpleUnit("Ship",
            $"<MainFrame defenceType='{defenceType}'><Engine moveSpeed='100' rotateSpeed='90' moveType='{moveType}'/>"
            + "<AttrBase hp='50'/></MainFrame>");
        // Valid and one frame come before the unit is returned, so commands reach a unit that has
        // already been through an update.
        var unit = PartTables.MakeSimpleUnit("Ship");
        unit.Valid();
        Engine.Frame(frame);
        return unit;
    }

    /// <summary>
    /// Time is counted in whole frames; rounding the quotient keeps a float error from dropping or
    /// adding one.
    /// </summary>
    private static void Run(float seconds)
    {
        for (var i = 0; i < MathF.Round(seconds / frame); i++) Engine.Frame(frame);
    }

    /// <summary>
    /// Rounding hides small float drift. Angle 0 faces up the y axis and angles grow anticlockwise,
    /// so 90 faces negative x.
    /// </summary>
    private static (float, float, float) Place(SimpleUnit unit) =>
        (MathF.Round(unit.sceneObject.position.x), MathF.Round(unit.sceneObject.position.y), MathF.Round(unit.sceneObject.angle));

    [Fact]
    public void AShipTurnsThenDrivesThenStops()
    {
        var unit = Make("NoBlock");
        // The z of 1 marks the vector as a real destination; a z of 0 is ignored, as
        // CommandsWithoutAPlaceKeepTheOldOne shows. Turning 90 degrees takes 1 s and driving 200
        // units takes 2 s, so 3.5 s in total is enough to arrive and stop.
        unit.MoveTo(new Vector3(-200, 0, 1));
        Run(0.5f);
        Assert.Equal((0, 0, 45), Place(unit));
        Assert.False(unit.inMoving);
        Run(1.5f);
        Assert.Equal((true, 100f), (unit.inMoving, unit.speed));
        Run(1.5f);
        Assert.Equal((-200, 0, 90), Place(unit));
        Assert.Equal((false, 0f), (unit.inMoving, unit.speed));
    }

    /// <summary>
    /// Two seconds are 20 frames. NoBlock needs ten to turn and already drives in the tenth, which
    /// gives 11 frames of 10 units, or 110. The boss types drive all 20 without turning, and the
    /// last two stay put.
    /// </summary>
    [Theory]
    [InlineData("NoBlock", -110, 0, 90)]
    [InlineData("SimpleBossNoTurn", -200, 0, 0)]
    [InlineData("SimpleBossFlagTurn", -200, 0, 0)]
    [InlineData("Fixed", 0, 0, 0)]
    [InlineData("Special", 0, 0, 0)]
    public void EachMovementClassHasItsWay(string moveType, float x, float y, float angle)
    {
        var unit = Make(moveType);
        unit.MoveTo(new Vector3(-1000, 0, 1));
        Run(2);
        Assert.Equal((x, y, angle), Place(unit));
    }

    [Fact]
    public void AFlagLetsABossTurn()
    {
        var unit = Make("SimpleBossFlagTurn");
        unit.mainFrame!.TurnEnable(true);
        unit.MoveTo(new Vector3(-1000, 0, 1));
        Run(2);
        Assert.Equal((-110, 0, 90), Place(unit));
    }

    [Fact]
    public void ShipsDriveAroundOthers()
    {
        var (driving, standing) = (Make("Light"), Make("Light"));
        // The bound radius is set before Reset, and the controllers' own radius of 20 after it, so
        // the avoidance test runs with 20 whatever Reset does.
        driving._model.boundRadius = standing._model.boundRadius = 40;
        standing.sceneObject.position = new Vector3(0, 200);
        driving.mainFrame!.Reset(default, 0);
        foreach (var unit in new[] { driving, standing }) unit.sceneObject.Get<RVO2DController>()!.radius = 20;
        driving.MoveTo(new Vector3(0, 400, 1));
        var nearest = float.PositiveInfinity;
        for (var i = 0; i < 80; i++)
        {
            Engine.Frame(frame);
            nearest = Math.Min(nearest, (driving.sceneObject.position - standing.sceneObject.position).length);
        }
        // Two radii of 20 touch at a distance of 40, so 35 tolerates a slight overlap, while 60
        // proves that the ship passed close by instead of making a wide detour.
        Assert.InRange(nearest, 35, 60);
        Assert.InRange((driving.sceneObject.position - new Vector3(0, 400)).length, 0, 12);

        // With blocking off, the ship may stop exactly on top of the standing one. The half turn
        // and the way back take about 4 of the 5 seconds.
        driving.mainFrame.BlockEnable(false);
        driving.MoveTo(new Vector3(0, 200, 1));
        Run(5);
        Assert.Equal((0, 200), (Place(driving).Item1, Place(driving).Item2));
    }

    [Fact]
    public void LargeShipsDriveWhileTheyTurn()
    {
        QXBattle.assembleUnitTurn = true;
        var unit = Make("Assemble");
        unit.MoveTo(new Vector3(-1000, 0, 1));
        Run(0.5f);
        Assert.Equal(45, Place(unit).Item3);
        // Full speed along this arc would reach a y of about 45, so the range also shows that the
        // ship is slower while it turns.
        Assert.InRange(unit.sceneObject.position.y, 20, 25);
        Run(10);
        Assert.InRange((unit.sceneObject.position - new Vector3(-1000, 0)).length, 0, 60);
    }

    [Fact]
    public void ATargetIsFacedUntilTheUnitMayNotTurn()
    {
        var unit = Make("Fixed");
        var target = TestUnit.Make(1, "target", x: 300);
        unit.AimTarget(target);
        Run(0.5f);
        // The hold of 0.5 s begins at -45 degrees and outlasts the next 0.4 s. The following
        // second covers the remaining 0.1 s and the last 45 degrees.
        unit.mainFrame!.SetRotateCDCall(0.5f);
        Run(0.4f);
        Assert.Equal(-45, Place(unit).Item3);
        Run(1);
        Assert.Equal(-90, Place(unit).Item3);
        Assert.True(unit.mainFrame.unitTargetFinder!.CanFire());
        // The target is released first, so that the direction given next decides where the unit
        // faces.
        unit.AimTarget(null);
        unit.FaceTo(new Vector3(0, 1, 1));
        Run(1.2f);
        Assert.Equal(0, Place(unit).Item3);
    }

    [Fact]
    public void CommandsWithoutAPlaceKeepTheOldOne()
    {
        var hull = Make("NoBlock").mainFrame!;
        hull.MoveTo(new Vector3(3, 4, 1));
        hull.MoveTo(new Vector3(9, 9, 0));
        hull.FaceTo(new Vector3(1, 2, 1));
        hull.FaceTo(new Vector3(8, 8, 0));
        Assert.Equal((new Vector3(3, 4, 0), new Vector3(1, 2, 0)), (hull.moveToDestPos, hull.m_FaceToDir));
    }

    [Fact]
    public void ANewLifeBeginsWithoutCommands()
    {
        UnitManager.Init();
        var unit = Make("NoBlock");
        unit.MoveTo(new Vector3(0, 1000, 1));
        unit.AimTarget(TestUnit.Make(1, "target", x: 300));
        Run(1);
        // The unit is freed in mid-drive with a target set, then revived in the order activate,
        // Reinit, ResetPosition, Valid. Any command that survived would move or turn it in the
        // last second.
        unit.ForceFree();
        unit.sceneObject.SetActive(true);
        unit.Reinit();
        unit.ResetPosition(default, 0);
        unit.Valid();
        Run(1);
        Assert.Equal((0, 0, 0), Place(unit));
    }

    [Theory]
    [InlineData("NoBlock", "Heavy", 0)]
    [InlineData("NoBlock", "Mini", 85)]
    [InlineData("Mini", "Mini", 100)]
    public void DyingCraftDriftOn(string moveType, string defenceType, float speed)
    {
        var unit = Make(moveType, defenceType);
        // Only the controller is swapped; the engine keeps the move type Mini, and this row holds
        // its full speed.
        if (moveType == "Mini") unit.mainFrame!.moveCtrl = new MoveCtrlNoBlock();
        unit.MoveTo(new Vector3(0, 1000, 1));
        Run(0.2f);
        Assert.Equal(100, unit.speed);
        unit.state = UnitState.Dying;
        // Zeroing the hull's speed does not stop light craft: after 0.3 s a Mini hull has lost
        // just 15 of its 100, while a Heavy one stands still.
        unit.mainFrame!.speed = 0;
        Run(0.3f);
        Assert.Equal(speed, unit.speed);
    }

    /// <summary>
    /// Buffs are added as plain numbers: 90 + 50 gives 140. Large penalties stop at 25 and 23,
    /// large gains at 1500 and 720, and the Mini move type ignores both buffs.
    /// </summary>
    [Theory]
    [InlineData("Light", 50, 150, 140)]
    [InlineData("Light", -100, 25, 23)]
    [InlineData("Light", 5000, 1500, 720)]
    [InlineData("Mini", 50, 100, 90)]
    public void BuffsChangeSpeedsWithinLimits(string moveType, int add, int moveSpeed, float rotateSpeed)
    {
        var unit = Make("NoBlock");
        unit.engine.moveType = Enum.Parse<MoveType>(moveType);
        (unit.engine.moveSpeedBuffAdd, unit.engine.rotateSpeedBuffAdd) = (add, add);
        Assert.Equal((moveSpeed, rotateSpeed), (unit.engine.moveSpeedBuffed, unit.engine.rotateSpeedBuffed));
    }

    [Fact]
    public void ShipsOnShowObeyToo()
    {
        // The state is set before Make because the unit has its controller once built; in the
        // lobby even a Super gets the one for show.
        Common.gameState = GameState.Lobby;
        var unit = Make("Super");
        Assert.IsType<MoveCtrlNoBattle>(unit.mainFrame!.moveCtrl);
        unit.MoveTo(new Vector3(0, 50, 1));
        Run(1);
        Assert.Equal((0, 50, 0), Place(unit));
    }
}
