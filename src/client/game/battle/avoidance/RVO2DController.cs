namespace Game;

/// <summary>Makes a unit take part in the avoidance: it says where it wants to go and gets the velocity that is free.</summary>
public class RVO2DController : Component
{
    /// <summary>How fast a unit that has left its lane is drawn back.</summary>
    private const float lanePush = 20;

    /// <summary>A heading so near to the way stays as it is.</summary>
    private const float turnTolerance = 15;

    /// <summary>
    /// How often in a second it could go from standing to its full speed; this keeps those that press against each other from trembling.
    /// </summary>
    private const float agility = 3;

    [Authored] public float radius = 5;
    [Authored] public float maxSpeed = 2;

    /// <summary>Agents farther away don't count.</summary>
    [Authored] public float neighbourDist = 10;

    [Authored] public int maxNeighbours = 10;

    /// <summary>How many seconds it looks ahead for other agents, and for the borders of its lane.</summary>
    [Authored] public float agentTimeHorizon = 2, obstacleTimeHorizon = 2;

    /// <summary>The groups that it belongs to, and those that it keeps clear of.</summary>
    [Authored] public int layer = 1;

    [Authored] public int collidesWith = -1;

    /// <summary>The middle of its circle, seen from the unit.</summary>
    [Authored] public Vector3 center;

    /// <summary>An agent that stands has the others make way.</summary>
    [Authored] public bool locked;

    [Authored] public bool lockWhenNotMoving = true;

    /// <summary>Turns to where it moves.</summary>
    [Authored] public bool enableRotation = true;

    [Authored] public float rotationSpeed = 30;

    /// <summary>Draws where it is heading.</summary>
    [Authored] public bool debug;

    public Vector3 desiredVelocity;

    private RVO2DSimulator? simulator;
    private QXUnitAI? ai;

    public Vector3 velocity => motion;

    internal Vector2 motion { get; private set; }

    /// <summary>How many others it keeps clear of at this moment.</summary>
    public int neighbourCount { get; internal set; }

    /// <summary>Where it wants to go, with the way back into its lane.</summary>
    internal Vector2 wish { get; private set; }

    /// <summary>The middle of its circle.</summary>
    internal Vector2 middle { get; private set; }

    /// <summary>The agent's place among those of this frame.</summary>
    internal int number { get; private set; }

    protected override void OnEnable()
    {
        simulator = QXBattle.rvoSimulator;
        if (simulator == null) KestLog.Error("RVO2DController: there is no RVO2DSimulator in the scene");
        else simulator.agents.Add(this);
    }

    protected override void OnDisable()
    {
        if (simulator != null) simulator.agents.Remove(this);
        motion = default;
        desiredVelocity = default;
        neighbourCount = 0;
    }

    /// <summary>Puts the unit somewhere at once.</summary>
    public void Teleport(Vector3 position)
    {
        sceneObject.position = position;
        motion = default;
    }

    /// <summary>Before the velocities of a frame are found.</summary>
    internal void Prepare(int number)
    {
        this.number = number;
        // A unit from the pool can get another AI after this was switched on.
        if (ai == null) ai = sceneObject.Get<QXUnitAI>();
        if (lockWhenNotMoving) locked = desiredVelocity.lengthSquared < 1e-10f;
        middle = (Vector2)sceneObject.position + KestDir2D.Rotate(center, sceneObject.angle);
        wish = (Vector2)desiredVelocity + new Vector2(LanePush(), 0);
        if (locked)
        {
            motion = default;
            neighbourCount = 0;
        }
    }

    private float LanePush()
    {
        if (!hasLane) return 0;
        var off = offLane;
        return MathF.Abs(off) > QXBattle.channelHalfWidth ? -MathF.CopySign(lanePush, off) : 0;
    }

    private bool hasLane => QXBattle.isBattleQX && ai != null && !ai.isOtherUnit && ai.channel >= 0;
    private float offLane => sceneObject.position.x - QXBattle.channelPosX[ai!.channel];
    private static float laneRoom => (QXBattle.channelPosX[1] - QXBattle.channelPosX[0]) / 2;

    /// <summary>A crowd can be wider than its lane, but never goes over to the next one.</summary>
    internal void AddBorders(List<FreeSide> sides)
    {
        if (!hasLane) return;
        var room = laneRoom;
        var off = offLane;
        sides.Add(new FreeSide(new Vector2(1, 0), MathF.Min(-room - off, 0) / obstacleTimeHorizon));
        sides.Add(new FreeSide(new Vector2(-1, 0), MathF.Min(off - room, 0) / obstacleTimeHorizon));
    }

    internal void Move(Vector2 free)
    {
        var change = free - motion;
        var most = maxSpeed * agility * Time.step;
        motion += change.length > most ? change.normalized * most : change;
        // In a crowd that leaves no free velocity, the border yields like any neighbour.
        if (hasLane && offLane * MathF.Sign(motion.x) >= laneRoom) motion = new Vector2(0, motion.y);
        sceneObject.position += (Vector3)motion * Time.step;
        if (debug) DebugHelper.DrawLine(sceneObject.position, sceneObject.position + velocity, Color.white);
        if (!enableRotation || motion.lengthSquared < 1e-10f) return;
        if (KestDir2D.CalAngle(motion, sceneObject.angle) > turnTolerance) KestDir2D.RotateToDir(motion, sceneObject, rotationSpeed);
    }
}
