namespace Game;

/// <summary>Fills a scene with a column of walkers that all want to the same point, to try out the avoidance.</summary>
public sealed class RVO2DAgentPlacer : Component
{
    [Authored] public int agents = 100;
    [Authored] public SceneObject prefab = null!;

    protected override void OnStart() => StartRoutine(Place());

    private IEnumerator<Wait> Place()
    {
        yield return Wait.frame;
        if (prefab.Get<RVO2DPathAI>() == null)
        {
            KestLog.Error($"RVO2DAgentPlacer: the template {prefab.name} has no RVO2DPathAI");
            yield break;
        }
        for (var i = 0; i < agents; i++)
        {
            var walker = SceneObject.Instantiate(prefab);
            walker.SetParent(sceneObject, keepWorld: false);
            walker.position = new Vector3(80, 10 * i);
            walker.Get<RVO2DPathAI>()!.SetTarget(new Vector3(-80, 0.5f));
        }
    }
}
