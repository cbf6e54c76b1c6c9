namespace Orrery;

/// <summary>A tween at work. It is used again after its end; the version tells old handles that it is no longer theirs.</summary>
internal sealed partial class TweenRun
{
    internal int version;
    internal TweenSettings set;

    private int bornFrame;
    private bool isBackwards;
    private bool hasBegun;
    private double waited;

    /// <summary>The time played so far, without the delay.</summary>
    private double position;

    internal bool isKilled { get; private set; }
    internal bool isPlaying { get; private set; }

    internal bool isOrphan
    {
        get
        {
            foreach (var step in steps)
                if (step.isOrphan) return true;
            return set.target is EngineObject { isDestroyed: true };
        }
    }

    internal bool BelongsTo(object key)
    {
        foreach (var step in steps)
            if (step.BelongsTo(key)) return true;
        return ReferenceEquals(set.target, key) || key.Equals(set.owner) || key.Equals(set.tag);
    }

    internal void Begin(in TweenSettings settings)
    {
        set = settings;
        isKilled = isStep = hasBegun = false;
        Restart();
    }

    internal void Release(Stack<TweenRun> pool)
    {
        foreach (var step in steps) step.Release(pool);
        steps.Clear();
        set = default;
        pool.Push(this);
    }

    internal void Kill()
    {
        foreach (var step in steps) step.Kill();
        isKilled = true;
        version++;
    }

    internal void Pause() => isPlaying = false;

    internal void Play() => isPlaying = true;

    internal void Play(bool backwards) => (isPlaying, isBackwards) = (true, backwards);

    internal void Restart(bool withDelay = true)
    {
        if (hasBegun) Seek(0);
        hasBegun = false;
        waited = withDelay ? 0 : set.delay;
        position = place = 0;
        bornFrame = Time.frame;
        Play(backwards: false);
    }

    internal void Complete()
    {
        if (double.IsFinite(set.length)) MoveTo(set.length);
    }

    internal void Advance()
    {
        // What begins in this frame has lived no time yet.
        var step = bornFrame == Time.frame ? 0 : set.isUnscaled ? Time.unscaledStep : Time.step;
        if (isBackwards) MoveBackTo(position - step);
        else if (hasBegun) MoveTo(position + step);
        else if ((waited += step) >= set.delay) MoveTo(waited - set.delay);
    }

    private void MoveTo(double to)
    {
        var ends = Seek(Math.Min(to, set.length));
        if (position < set.length) return;
        isPlaying = false;
        if (ends) set.done?.Invoke();
        Leave();
    }

    private void MoveBackTo(double to)
    {
        if (hasBegun) Seek(Math.Max(to, 0));
        if (to > 0) return;
        isPlaying = false;
        Leave();
    }

    private void Leave()
    {
        // The last callback may have started it again.
        if (!isPlaying && !set.isKept && !isKilled) Kill();
    }

    /// <summary>Sets all as it is at a time; true when that brings it to its end.</summary>
    private bool Seek(double to)
    {
        var ends = to >= set.length && (!hasBegun || position < set.length);
        if (!hasBegun) Start();
        if (steps.Count > 0) SeekSteps(to);
        else if (set.track is not null) Apply(Locate(to));
        position = to;
        set.stepped?.Invoke();
        return ends;
    }

    private void Start()
    {
        hasBegun = true;
        if (!set.startIsKnown && set.track is not null) set.start = set.track.Read(set.target!);
        set.startIsKnown = true;
        if (set.endIsOffset) set.end += set.start;
        set.endIsOffset = false;
        set.started?.Invoke();
    }

    private void Apply((int run, double time) at)
    {
        var share = set.seconds > 0 ? (float)(at.time / set.seconds) : 1;
        var way = set.Eased(IsMirrored(at.run) ? 1 - share : share);
        if (set.loop == Loop.Incremental) way += at.run;
        // The end has to be exact.
        set.track!.Write(set.target!, way == 1 ? set.end : set.start + (set.end - set.start) * way, set.axes);
    }

    /// <summary>The run in which a time lies, and the time since that run began.</summary>
    private (int run, double time) Locate(double at)
    {
        if (at >= set.length) return (Math.Max(1, set.loops) - 1, set.seconds);
        var run = (int)(at / set.seconds);
        return (run, at - run * set.seconds);
    }

    private bool IsMirrored(int run) => set.loop == Loop.ThereAndBack && run % 2 == 1;
}
