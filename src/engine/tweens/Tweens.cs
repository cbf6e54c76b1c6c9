using Numbers = System.Numerics.Vector4;

namespace Orrery;

/// <summary>Runs all tweens and delayed calls; each goes on while its object is off and ends silently with it.</summary>
public static partial class Tweens
{
    private static readonly List<TweenRun> all = [];
    private static readonly Stack<TweenRun> free = [];

    static Tweens() => Engine.OnReset(() =>
    {
        KillAll();
        Clear();
    });

    /// <summary>Ends all tweens with this target, owner or tag where they stand, or at their end; returns how many there were.</summary>
    public static int Kill(object targetOrOwnerOrTag, bool complete = false)
    {
        var key = KeyOf(targetOrOwnerOrTag);
        var count = 0;
        // What a callback starts now isn't meant.
        for (int i = 0, present = all.Count; i < present; i++)
        {
            if (all[i] is not { isKilled: false, isStep: false } run || !run.BelongsTo(key)) continue;
            new Tween(run).Kill(complete);
            count++;
        }
        return count;
    }

    public static void KillAll()
    {
        foreach (var run in all)
            if (!run.isKilled) run.Kill();
    }

    /// <summary>Whether a tween with this target, owner or tag runs or waits for its start.</summary>
    public static bool IsPlaying(object targetOrOwnerOrTag)
    {
        var key = KeyOf(targetOrOwnerOrTag);
        foreach (var run in all)
            if (run is { isKilled: false, isStep: false, isPlaying: true } && run.BelongsTo(key)) return true;
        return false;
    }

    internal static void Step()
    {
        // What a callback starts now comes in the next frame.
        for (int i = 0, present = all.Count; i < present; i++)
        {
            var run = all[i];
            if (run.isKilled || run.isStep) continue;
            if (run.isOrphan) run.Kill();
            else if (run.isPlaying) Guarded(run, static run => run.Advance());
        }
        Clear();
    }

    /// <summary>An error in a callback ends its tween and nothing else.</summary>
    internal static void Guarded(TweenRun run, Action<TweenRun> move)
    {
        try
        {
            move(run);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, run.set.target as EngineObject ?? run.set.owner as EngineObject);
            if (!run.isKilled) run.Kill();
        }
    }

    private static void Clear()
    {
        var next = 0;
        for (var i = 0; i < all.Count; i++)
        {
            var run = all[i];
            // A sequence gives its steps back itself.
            if (run.isStep) continue;
            if (run.isKilled) run.Release(free);
            else all[next++] = run;
        }
        all.RemoveRange(next, all.Count - next);
    }

    // A rectangle moves as its object does.
    private static object KeyOf(object key) => key is UIRect rect ? rect.sceneObject : key;

    private static Tween Start(in TweenSettings settings)
    {
        var run = free.TryPop(out var used) ? used : new TweenRun();
        run.Begin(settings);
        all.Add(run);
        return new Tween(run);
    }

    private static Tween Start(Track track, SceneObject target, Vector3 to, float seconds) =>
        Start(track, target, Axes.All, to.ToNumbers(), seconds);

    private static Tween Start(Track track, UIRect target, Axes axes, float to, float seconds) =>
        Start(track, target.sceneObject, axes, to, seconds);

    private static Tween Start(Track track, object target, Axes axes, float to, float seconds) =>
        Start(track, target, axes, new Numbers(to), seconds);

    private static Tween Start(Track track, object target, Axes axes, Numbers to, float seconds) =>
        Start(new TweenSettings { track = track, target = target, axes = axes, end = to, seconds = seconds });
}
