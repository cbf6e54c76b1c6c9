/*
 * Sets up an avoidance simulator and lets ships shuttle along three lanes against oncoming ones.
 * SetUp places them, half on each side, and each Ship then tells its controller only the velocity
 * it would like, turning round at the ends.
 */
namespace Bench;

/// <summary>Ships that drive around each other, back and forth on three crowded lanes.</summary>
public sealed class Crowd : SteadyScene
{
    private const int side = 60;

    public override string name => "crowd";
    protected override string what => $"{side} ships a side drive through each other";

    protected override void SetUp()
    {
        var battle = new SceneObject("Battle");
        battle.Add<RVO2DSimulator>();
        battle.Add<QXBattle>();
        for (var i = 0; i < side * 2; i++)
        {
            // The lane comes from i % 3 and the side from i % 2, so the 120 ships spread evenly,
            // 20 to each pair.
            var place = new Vector3(QXConst.battleQXmoveChannelPosX[i % 3] + EngineRandom.Range(-250, 250),
                (i % 2 == 0 ? -1 : 1) * EngineRandom.Range(100, 1600));
            // The position is set before Ship is added, because OnCreate reads it to choose the
            // direction.
            new SceneObject("Ship") { localPosition = place }.Add<Ship>();
        }
    }

    private sealed class Ship : Component
    {
        private RVO2DController agent = null!;
        private float speed;

        protected override void OnCreate()
        {
            agent = sceneObject.Add<RVO2DController>();
            agent.radius = 55;
            agent.neighbourDist = 100;
            agent.maxSpeed = 170;
            agent.enableRotation = false;
            speed = sceneObject.position.y < 0 ? agent.maxSpeed : -agent.maxSpeed;
        }

        protected override void OnStep()
        {
            // The sign of speed is the direction, so one test serves both ends: at y = 1601 and
            // speed 170, 272,170 exceeds 272,000. After the turn the product is negative, so the
            // ship doesn't turn back at once.
            if (sceneObject.position.y * speed > 1600 * agent.maxSpeed) speed = -speed;
            agent.desiredVelocity = new Vector3(0, speed);
        }
    }
}
