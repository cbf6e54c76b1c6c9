/*
 * Follows a path from PathSeeker by setting the desired velocity of an RVO2DController. SetTarget
 * starts a search, OnPathComplete stores its result, and OnStep moves currentWaypointIndex along
 * the path until Stop at its end. While moving, OnStep also searches again every repathRate
 * seconds, but not before the last search has answered.
 */
namespace Game;

/// <summary>Walks its object along the ways of its <see cref="PathSeeker"/>, and asks for a new one now and then.</summary>
public sealed class RVO2DPathAI : Component
{
    /// <summary>A waypoint can only be left behind within the way of so many frames.</summary>
    private const float framesAway = 4;

    /// <summary>Seconds between two searches.</summary>
    [Authored] public float repathRate = 1;

    public Vector3 target;
    public bool inMovig;

    private RVO2DController controller = null!;
    private PathSeeker seeker = null!;
    private List<Vector3>? vectorPath;
    private int currentWaypointIndex;
    private float nextRepath;
    private bool canSearchAgain = true;

    protected override void OnCreate()
    {
        controller = sceneObject.Get<RVO2DController>()!;
        seeker = sceneObject.GetOrAdd<PathSeeker>();
    }

    public void SetTarget(Vector3 target)
    {
        this.target = target;
        inMovig = true;
        RecalculatePath();
    }

    public void RecalculatePath()
    {
        // Cleared before StartPath, so that a callback that comes at once can set it again.
        canSearchAgain = false;
        nextRepath = Time.now + repathRate;
        seeker.StartPath(sceneObject.position, target, OnPathComplete);
    }

    public void Stop()
    {
        vectorPath = null;
        inMovig = false;
        Steer();
    }

    private void OnPathComplete(List<Vector3>? path)
    {
        canSearchAgain = true;
        // A path needs two points, since OnStep also reads the waypoint before the current one; a
        // shorter or missing path becomes null.
        vectorPath = path is { Count: > 1 } ? path : null;
        currentWaypointIndex = 1;
        inMovig |= vectorPath is not null;
        Steer();
        if (controller.debug && vectorPath is not null) Draw(vectorPath);
    }

    private void Draw(List<Vector3> path)
    {
        var lift = new Vector3(0, 0, 0.1f);
        for (var i = 1; i < path.Count; i++)
        {
            var color = i % 2 == 1 ? new Color(0, 1, 0) : new Color(1, 0, 0);
            DebugHelper.DrawLine(path[i - 1] + lift, path[i] + lift, color, repathRate);
        }
    }

    protected override void OnStep()
    {
        if (!inMovig) return;
        if (canSearchAgain && Time.now >= nextRepath) RecalculatePath();
        if (vectorPath is not null && HasPassed(vectorPath[currentWaypointIndex - 1], vectorPath[currentWaypointIndex]))
            currentWaypointIndex++;
        // Without a path the count is null and doesn't equal the index, so Steer runs; at the end
        // Stop must come instead, as Steer would read past the list.
        if (currentWaypointIndex == vectorPath?.Count) Stop();
        else Steer();
    }

    private bool HasPassed(Vector2 from, Vector2 waypoint)
    {
        var beyond = (Vector2)sceneObject.position - waypoint;
        // With maxSpeed 100 and a step of 0.02 the reach is 4 * 100 * 0.02 = 8; the dot product is
        // 0 or more once the object is level with the waypoint or past it.
        return beyond.length <= framesAway * controller.maxSpeed * Time.step && Vector2.Dot(waypoint - from, beyond) >= 0;
    }

    private void Steer()
    {
        Vector2 way = vectorPath is null ? Vector3.zero : vectorPath[currentWaypointIndex] - sceneObject.position;
        controller.desiredVelocity = way.normalized * controller.maxSpeed;
    }
}
