/*
 * Finds the particle systems once, at creation; each enabling replays them and restarts the clock
 * that OnStep advances, so a reused copy plays afresh.
 */
namespace Game;

/// <summary>Gives a pooled effect back when its longest particle system has run once.</summary>
public class KestGameObjectPool_PSAutoFree : Component
{
    private ParticleSystem[] _ps = [];
    private float timer;

    public float maxDuration { get; private set; }

    protected override void OnCreate()
    {
        _ps = [.. sceneObject.GetAllInChildren<ParticleSystem>()];
        // DefaultIfEmpty gives 0 without systems, where Max alone would throw.
        maxDuration = _ps.Select(system => system.duration).DefaultIfEmpty().Max();
    }

    protected override void OnEnable()
    {
        foreach (var system in _ps) system.Play();
        timer = 0;
    }

    protected override void OnStep()
    {
        timer += Time.step;
        if (timer > maxDuration) KestGameObjectPool.Free(sceneObject);
    }
}
