namespace Game;

/// <summary>Moves the ships of a battle around each other: each gets the velocity that is nearest to its wish and hits nobody.</summary>
public class RVO2DSimulator : Component
{
    internal readonly List<RVO2DController> agents = new(128);

    private readonly List<Vector2> found = new(128);
    private readonly List<(float distance, RVO2DController agent)> near = new(16);
    private readonly List<FreeSide> limits = new(16);
    private readonly FreeVelocity solver = new();

    protected override void OnLateStep()
    {
        if (KestGlobal.pause || Time.step <= 0) return;
        for (var i = 0; i < agents.Count; i++) agents[i].Prepare(i);
        found.Clear();
        // All look at the same moment, so that their order doesn't matter.
        foreach (var agent in agents) found.Add(agent.locked ? default : FindFree(agent));
        for (var i = 0; i < agents.Count; i++)
            if (!agents[i].locked) agents[i].Move(found[i]);
    }

    private Vector2 FindFree(RVO2DController agent)
    {
        FindNear(agent);
        agent.neighbourCount = near.Count;
        limits.Clear();
        agent.AddBorders(limits);
        foreach (var (_, other) in near) limits.Add(FreeSide.Between(agent, other));
        return solver.Find(agent.wish, agent.maxSpeed, limits);
    }

    /// <summary>The nearest of those that it keeps clear of, the nearest first.</summary>
    private void FindNear(RVO2DController agent)
    {
        near.Clear();
        foreach (var other in agents)
        {
            var distance = (other.middle - agent.middle).lengthSquared;
            var reach = agent.neighbourDist + agent.radius + other.radius;
            if (distance >= reach * reach || ReferenceEquals(other, agent) || (agent.collidesWith & other.layer) == 0) continue;
            if (near.Count == agent.maxNeighbours && distance >= near[^1].distance) continue;
            if (near.Count == agent.maxNeighbours) near.RemoveAt(near.Count - 1);
            var place = near.Count;
            while (place > 0 && near[place - 1].distance > distance) place--;
            near.Insert(place, (distance, other));
        }
    }
}
