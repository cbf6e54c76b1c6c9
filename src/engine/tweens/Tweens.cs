using Numbers = System.Numerics.Vector4;

namespace Orrery;

/// <summary>Runs all tweens and delayed calls; each goes on while its object is off and ends silently with it.</summary>
public static class Tweens
{
    private static readonly List<TweenRun> all = [];
    private static readonly Stack<TweenRun> free = [];

    static Tweens() => Engine.OnReset(() =>
    {
        KillAll();
        Clear();
    });

    /// <summary>Hands a number on its way from one value to another to an action.</summary>
    public static Tween Value(float from, float to, float seconds, Action<float> set) =>
        Start(new TweenSettings
        {
            track = Track.value,
            target = set,
            axes = Axes.All,
            seconds = seconds,
            start = new Numbers(from),
            startIsKnown = true,
            end = new Numbers(to),
        });

    /// <summary>Changes any number of a target.</summary>
    public static Tween To<T>(T target, Func<T, float> read, Action<T, float> write, float to, float seconds) where T : class =>
        Start(Track.Of(read, write), target, Axes.All, to, seconds);

    public static Tween Move(SceneObject target, Vector3 to, float seconds) => Start(Track.position, target, to, seconds);
    public static Tween MoveX(SceneObject target, float to, float seconds) => Start(Track.position, target, Axes.X, to, seconds);
    public static Tween MoveY(SceneObject target, float to, float seconds) => Start(Track.position, target, Axes.Y, to, seconds);

    public static Tween MoveLocal(SceneObject target, Vector3 to, float seconds) => Start(Track.localPosition, target, to, seconds);
    public static Tween MoveLocalX(SceneObject target, float to, float seconds) => Start(Track.localPosition, target, Axes.X, to, seconds);
    public static Tween MoveLocalY(SceneObject target, float to, float seconds) => Start(Track.localPosition, target, Axes.Y, to, seconds);

    /// <summary>Moves a rectangle about its anchors.</summary>
    public static Tween MoveAnchored(UIRect target, Vector2 to, float seconds) =>
        Start(Track.anchoredPosition, target.sceneObject, Axes.XY, ((Vector3)to).ToNumbers(), seconds);

    public static Tween MoveAnchoredX(UIRect target, float to, float seconds) => Start(Track.anchoredPosition, target, Axes.X, to, seconds);
    public static Tween MoveAnchoredY(UIRect target, float to, float seconds) => Start(Track.anchoredPosition, target, Axes.Y, to, seconds);

    /// <summary>Moves one edge of a rectangle against its anchor.</summary>
    public static Tween OffsetLeft(UIRect target, float to, float seconds) => Start(Track.offsetMin, target, Axes.X, to, seconds);

    public static Tween OffsetBottom(UIRect target, float to, float seconds) => Start(Track.offsetMin, target, Axes.Y, to, seconds);
    public static Tween OffsetRight(UIRect target, float to, float seconds) => Start(Track.offsetMax, target, Axes.X, to, seconds);
    public static Tween OffsetTop(UIRect target, float to, float seconds) => Start(Track.offsetMax, target, Axes.Y, to, seconds);

    /// <summary>Scales evenly in x and y.</summary>
    public static Tween Scale(SceneObject target, float to, float seconds) => Start(Track.localScale, target, Axes.XY, to, seconds);

    public static Tween Scale(SceneObject target, Vector3 to, float seconds) => Start(Track.localScale, target, to, seconds);
    public static Tween ScaleX(SceneObject target, float to, float seconds) => Start(Track.localScale, target, Axes.X, to, seconds);
    public static Tween ScaleY(SceneObject target, float to, float seconds) => Start(Track.localScale, target, Axes.Y, to, seconds);

    /// <summary>Turns to a local angle about z, by the number of degrees between, not by the short way.</summary>
    public static Tween Turn(SceneObject target, float to, float seconds) => Start(Track.localAngles, target, Axes.Z, to, seconds);

    /// <summary>Turns about all three local axes.</summary>
    public static Tween Turn(SceneObject target, Vector3 to, float seconds) => Start(Track.localAngles, target, to, seconds);

    public static Tween Color(IColored target, Color to, float seconds) => Start(Track.color, target, Axes.All, to.ToNumbers(), seconds);

    /// <summary>Changes the alpha of a colour.</summary>
    public static Tween Fade(IColored target, float to, float seconds) => Start(Track.color, target, Axes.W, to, seconds);

    /// <summary>Changes how much of a filled image is seen.</summary>
    public static Tween Fill(Image target, float to, float seconds) => Start(Track.fill, target, Axes.All, to, seconds);

    /// <summary>Runs an action once after some time.</summary>
    public static Tween Call(float seconds, Action action) => Start(new TweenSettings { seconds = seconds, done = action });

    /// <summary>Does nothing for some time, between the steps of a sequence.</summary>
    public static Tween Interval(float seconds) => Start(new TweenSettings { seconds = seconds });

    /// <summary>Plays tweens one after the other; the whole can loop, and what is set on it holds for all of them.</summary>
    public static Tween Sequence(params ReadOnlySpan<Tween> steps)
    {
        var whole = Start(new TweenSettings());
        foreach (var step in steps)
            if (step.live is { } run) whole.live!.Add(run);
        return whole;
    }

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
