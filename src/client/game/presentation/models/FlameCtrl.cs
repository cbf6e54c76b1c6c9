/*
 * Sorts flames into groups by the name of the point they are made at, then switches a whole group
 * at once. AddEffect fills the lists; Start, Stop and Shutdown go through Switch, which keeps each
 * group's state in inPlay. The constants MAIN to RIGHT index groupNames, flameEffects and inPlay
 * alike, so their order must agree.
 */
namespace Game;

/// <summary>The engine flames of a model in four groups.</summary>
public class FlameCtrl
{
    public const int MAIN = 0;
    public const int BACK = 1;
    public const int LEFT = 2;
    public const int RIGHT = 3;

    /// <summary>
    /// A new inPlay holds zeros, so each group begins as stopped and a first Stop changes nothing.
    /// </summary>
    private const int started = 1, stopped = 0, shutDown = -1;

    private static readonly string[] groupNames = ["FlameMain", "FlameBack", "FlameLeft", "FlameRight"];

    public readonly List<FlameEffectBase>[] flameEffects = [[], [], [], []];

    /// <summary>For each group: 1 started, 0 stopped, -1 shut down.</summary>
    public readonly int[] inPlay = new int[groupNames.Length];

    /// <summary>Makes a flame at each direct child that is named for one.</summary>
    public void AddEffect(SceneObject transform, int faction, Model model)
    {
        if (!DisplayEffectDetailOption.flameEffect) return;
        foreach (var point in transform.children)
        {
            if (!IsNamed(point, "Flame") || point.children.Count > 0) continue;
            var flame = EffectManager.CreateChildAttachEffect("Flame", model, point) as FlameEffectBase;
            // Only the beginning of the name counts: "FlameLeft2" falls into group 2.
            var group = Array.FindIndex(groupNames, groupName => IsNamed(point, groupName));
            if (flame != null && group >= 0) flameEffects[group].Add(flame);
        }
    }

    private static bool IsNamed(SceneObject point, string prefix) => point.name.StartsWith(prefix, StringComparison.Ordinal);

    public void Start(int flameType) => Switch(flameType, started, flame => flame.StartFlame());
    public void Stop(int flameType) => Switch(flameType, stopped, flame => flame.StopFlame());
    public void Shutdown(int flameType) => Switch(flameType, shutDown, flame => flame.Shutdown());

    private void Switch(int flameType, int state, Action<FlameEffectBase> change)
    {
        // A group without flames keeps its old state, so a Start that came too early can be
        // repeated once AddEffect has filled it.
        if (inPlay[flameType] == state || flameEffects[flameType].Count == 0) return;
        inPlay[flameType] = state;
        flameEffects[flameType].ForEach(change);
    }

    /// <summary>
    /// Sprinting leaves inPlay alone and reaches the flames whatever state their group is in.
    /// </summary>
    public void StartSprint(int flameType, float duration)
    {
        foreach (var flame in flameEffects[flameType]) flame.StartSprint(duration);
    }

    public void StopSprint(int flameType)
    {
        foreach (var flame in flameEffects[flameType]) flame.StopSprint();
    }

    public void Reset()
    {
        // Marks empty groups too; after this a Shutdown is passed over until a Start or Stop has
        // changed the state.
        Array.Fill(inPlay, shutDown);
        ForAll(flame => flame.Reset());
    }

    public void Clear()
    {
        // Must come before the lists are emptied, as they are what leads to the objects.
        ForAll(flame => EngineObject.Destroy(flame.sceneObject));
        foreach (var group in flameEffects) group.Clear();
    }

    public virtual void EditMode_Show() => ForAll(flame => flame.sceneObject.SetActive(true));
    public virtual void EditMode_Hide() => ForAll(flame => flame.sceneObject.SetActive(false));

    private void ForAll(Action<FlameEffectBase> change)
    {
        foreach (var group in flameEffects) group.ForEach(change);
    }
}
