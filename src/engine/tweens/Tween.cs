using Numbers = System.Numerics.Vector4;

namespace Orrery;

/// <summary>The handle of a tween; once the tween is over, it does nothing.</summary>
public readonly struct Tween
{
    private readonly TweenRun? run;
    private readonly int version;

    internal Tween(TweenRun run) => (this.run, version) = (run, run.version);

    internal TweenRun? live => run is not null && run.version == version ? run : null;

    /// <summary>Waits before it starts; only then it reads the value from which it starts.</summary>
    public Tween Delay(float seconds)
    {
        if (live is { } on) on.set.delay = seconds;
        return this;
    }

    public Tween Ease(Ease ease)
    {
        if (live is { } on) (on.set.ease, on.set.curve) = (ease, null);
        return this;
    }

    /// <summary>Follows a curve from 0 to 1 in place of an ease.</summary>
    public Tween Ease(Curve curve)
    {
        if (live is { } on) on.set.curve = curve;
        return this;
    }

    /// <summary>Runs several times; -1 goes on without end.</summary>
    public Tween Loops(int count, Loop kind = Loop.Restart)
    {
        if (live is { } on) (on.set.loops, on.set.loop) = (count, kind);
        return this;
    }

    /// <summary>Runs on real time, whatever the time scale.</summary>
    public Tween Unscaled(bool unscaled = true)
    {
        if (live is { } on) on.set.isUnscaled = unscaled;
        return this;
    }

    /// <summary>Takes its end value as an offset from its start value.</summary>
    public Tween By()
    {
        if (live is { } on) on.set.endIsOffset = true;
        return this;
    }

    /// <summary>Starts from this value, which is set at once, and not from the present one.</summary>
    public Tween From(float value) => From(new Numbers(value));

    public Tween From(Vector3 value) => From(value.ToNumbers());
    public Tween From(Color value) => From(value.ToNumbers());

    private Tween From(Numbers value)
    {
        if (live is not { set.track: { } track } on) return this;
        (on.set.start, on.set.startIsKnown) = (value, true);
        track.Write(on.set.target!, value, on.set.axes);
        return this;
    }

    /// <summary>Names any object as owner, by which it can be killed.</summary>
    public Tween Id(object owner)
    {
        if (live is { } on) on.set.owner = owner;
        return this;
    }

    /// <summary>Gives it a word by which it can be killed.</summary>
    public Tween Tag(string tag)
    {
        if (live is { } on) on.set.tag = tag;
        return this;
    }

    /// <summary>Keeps it after its end, so that it can be restarted or played backwards, until it is killed.</summary>
    public Tween Keep(bool keep = true)
    {
        if (live is { } on) on.set.isKept = keep;
        return this;
    }

    /// <summary>Runs when its delay is over, before the first value is set.</summary>
    public Tween OnStart(Action action)
    {
        if (live is { } on) on.set.started += action;
        return this;
    }

    /// <summary>Runs after each new value.</summary>
    public Tween OnStep(Action action)
    {
        if (live is { } on) on.set.stepped += action;
        return this;
    }

    /// <summary>Runs when it has come to its end.</summary>
    public Tween OnDone(Action action)
    {
        if (live is { } on) on.set.done += action;
        return this;
    }

    /// <summary>True until it is over or killed; a kept one lives until it is killed.</summary>
    public bool isAlive => live is not null;

    /// <summary>True while it moves or waits for its start.</summary>
    public bool isPlaying => live is { isPlaying: true };

    public void Pause() => live?.Pause();

    /// <summary>Goes on after a pause, in the direction that it had.</summary>
    public void Play() => live?.Play();

    public void PlayForwards() => live?.Play(backwards: false);

    /// <summary>Runs back to its start; there it stays put.</summary>
    public void PlayBackwards() => live?.Play(backwards: true);

    /// <summary>Puts it back to its start and pauses it there.</summary>
    public void Rewind()
    {
        Restart();
        Pause();
    }

    /// <summary>Begins again, with its delay unless told otherwise.</summary>
    public void Restart(bool withDelay = true) => live?.Restart(withDelay);

    /// <summary>Jumps to the end and runs what was to run there.</summary>
    public void Complete()
    {
        if (live is { } on) Tweens.Guarded(on, static run => run.Complete());
    }

    /// <summary>Ends it where it stands, or at its end value if it is to complete.</summary>
    public void Kill(bool complete = false)
    {
        if (complete) Complete();
        live?.Kill();
    }
}
