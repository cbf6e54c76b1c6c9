/*
 * Checks that ships steered by the avoidance simulator neither run into each other nor get stuck.
 * A Driver asks in each step for a velocity towards its goal, and its agent and the simulator turn
 * that into real movement. Run advances the engine and measures two things: the smallest gap seen
 * on the way and the greatest distance to a goal at the end. Gaps are measured between centres, so
 * two ships of radius 10 touch at 20.
 */
namespace ClientTests;

/// <summary>Ships keep clear of each other and still arrive.</summary>
public class AvoidanceTests
{
    private const float frame = 1 / 30f;

    public AvoidanceTests()
    {
        Engine.Restart(1);
        // The simulator and the battle must exist before Make adds agents to the scene.
        var battle = new SceneObject("Battle");
        battle.Add<RVO2DSimulator>();
        battle.Add<QXBattle>();
    }

    private sealed class Driver : Component
    {
        public RVO2DController agent = null!;
        public Vector3 goal;

        protected override void OnStep()
        {
            var way = goal - sceneObject.position;
            // Full speed is 100, so braking begins 50 units before the goal: at 30 units it asks
            // for 60. Within 2 units it asks for nothing, which keeps a ship from trembling around
            // its goal.
            agent.desiredVelocity = way.length < 2 ? default : way.normalized * Math.Min(agent.maxSpeed, way.length * 2);
        }
    }

    private static Driver Make(float x, float y, float goalX, float goalY, float radius = 10)
    {
        var place = new SceneObject("ship") { localPosition = new Vector3(x, y) };
        var driver = place.Add<Driver>();
        driver.goal = new Vector3(goalX, goalY);
        driver.agent = place.Add<RVO2DController>();
        driver.agent.radius = radius;
        driver.agent.maxSpeed = 100;
        driver.agent.neighbourDist = 200;
        driver.agent.enableRotation = false;
        return driver;
    }

    private static float Nearest(List<Driver> ships)
    {
        // Stays infinite for fewer than two ships, so it never lowers a minimum.
        var nearest = float.PositiveInfinity;
        for (var i = 0; i < ships.Count; i++)
            for (var k = 0; k < i; k++) nearest = Math.Min(nearest, (ships[i].sceneObject.position - ships[k].sceneObject.position).length);
        return nearest;
    }

    private static (float nearest, float farthest) Run(List<Driver> ships, float seconds)
    {
        var nearest = float.PositiveInfinity;
        for (var time = 0f; time < seconds; time += frame)
        {
            Engine.Frame(frame);
            nearest = Math.Min(nearest, Nearest(ships));
        }
        // The gap is the minimum over all frames, but the distance to the goals is taken only now,
        // after the last one.
        return (nearest, ships.Max(ship => (ship.goal - ship.sceneObject.position).length));
    }

    [Fact]
    public void TwoThatBeginInTheVerySamePlacePartAndGoTheirWay()
    {
        List<Driver> twins = [Make(0, 0, 0, 1000, radius: 50), Make(0, 0, 0, 1000, radius: 50)];
        Run(twins, 3);
        // Two radii of 50 touch at 100; a small overlap down to 90 is allowed. At speed 100 they
        // can go no farther than 300 in the three seconds.
        Assert.InRange(Nearest(twins), 90, 200);
        Assert.All(twins, ship => Assert.InRange(ship.sceneObject.position.y, 100, 300));
    }

    [Fact]
    public void TwoThatMeetPassEachOther()
    {
        var (nearest, farthest) = Run([Make(-200, 0, 200, 0), Make(200, 0, -200, 0)], 8);
        // The lower bound forbids a collision, the upper one a needlessly wide detour.
        Assert.InRange(nearest, 19, 30);
        Assert.InRange(farthest, 0, 3);
    }

    [Fact]
    public void OneThatStandsIsPassed()
    {
        // Its goal is its own place, so it asks for no movement. It stands right on the other's
        // line, and the radii 30 and 10 touch at 40.
        var standing = Make(0, 0.5f, 0, 0.5f, radius: 30);
        var (nearest, farthest) = Run([Make(0, -300, 0, 300), standing], 10);
        Assert.InRange(nearest, 38, 60);
        Assert.InRange(farthest, 0, 3);
        Assert.Equal(new Vector3(0, 0.5f), standing.sceneObject.position);
    }

    [Fact]
    public void ACrowdFlowsThroughAnother()
    {
        var ships = new List<Driver>();
        for (var i = 0; i < 30; i++)
        {
            // Six rows of five, with whole-number division giving the row. The opposite crowd is
            // shifted by 5, so its columns aren't exactly in line with these.
            ships.Add(Make(i % 5 * 40 - 80, -300 - i / 5 * 40, i % 5 * 40 - 80, 400 - i / 5 * 40));
            ships.Add(Make(i % 5 * 40 - 75, 300 + i / 5 * 40, i % 5 * 40 - 75, -400 + i / 5 * 40));
        }
        var (nearest, farthest) = Run(ships, 25);
        // In the crush some overlap is accepted: 12 is less than the 20 at which two ships touch.
        Assert.InRange(nearest, 12, 40);
        Assert.InRange(farthest, 0, 25);
    }

    [Fact]
    public void ThoseThatBeginInOnePlacePart()
    {
        var ships = new List<Driver> { Make(0, 0, 100, 0), Make(0, 0, 100, 30), Make(1, 0, 100, -30) };
        Run(ships, 4);
        Assert.InRange(Nearest(ships), 20, 60);
    }

    [Fact]
    public void ACrowdThatCantGoOnComesToRest()
    {
        // A wall of 31 ships of radius 10, 20 apart and so without a gap. They aren't put in the
        // list, so the measurements are about the crowd alone.
        for (var x = -300; x <= 300; x += 20) Make(x, 0, x, 0);
        var ships = new List<Driver>();
        for (var i = 0; i < 20; i++) ships.Add(Make(i % 5 * 25 - 50, -150 - i / 5 * 30, i % 5 * 25 - 50, 500));
        Run(ships, 15);
        var (unrest, last) = (0f, ships.ConvertAll(ship => ship.agent.velocity));
        for (var frames = 0; frames < 60; frames++)
        {
            Engine.Frame(frame);
            // Looks for the greatest change of velocity from one frame to the next over two
            // seconds; ships that jostle forever would show large ones. The snapshot must be
            // renewed after the comparison, or the change would always be 0.
            for (var i = 0; i < ships.Count; i++) unrest = Math.Max(unrest, (ships[i].agent.velocity - last[i]).length);
            last = ships.ConvertAll(ship => ship.agent.velocity);
        }
        Assert.InRange(unrest, 0, 6);
        Assert.InRange(Nearest(ships), 18, 30);
    }
}
