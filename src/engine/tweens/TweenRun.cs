namespace Orrery;

/// <summary>A tween at work. It is used again after its end; the version tells old handles that it is no longer theirs.</summary>
internal sealed class TweenRun
{
    /// <summary>Sums of times are never quite exact.</summary>
    private const double nearly = 1e-6;

    internal int version;
    internal TweenSettings set;

    private int bornFrame;
    private bool isBackwards;
    private bool hasBegun;
    private double waited;

    /// <summary>The time played so far, without the delay.</summary>
    private double position;

    /// <summary>What a sequence plays, one after the other.</summary>
    private readonly List<TweenRun> steps = [];

    /// <summary>Where a sequence stands among its steps; backwards while it runs back.</summary>
    private double place;

    internal bool isKilled { get; private set; }
    internal bool isPlaying { get; private set; }

    /// <summary>Played by a sequence and not on its own.</summary>
    internal bool isStep { get; private set; }

    internal bool isOrphan
    {
        get
        {
            foreach (var step in steps)
                if (step.isOrphan) return true;
            return set.target is EngineObject { isDestroyed: true };
        }
    }

    private double fullLength => set.delay + set.length;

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

    internal void Add(TweenRun step)
    {
        step.isStep = true;
        steps.Add(step);
        set.seconds += step.fullLength;
    }

    private void SeekSteps(double to)
    {
        var last = Locate(position).run;
        var (run, time) = Locate(to);
        if (run != last)
        {
            StepTo(EdgeOf(last, atEnd: run > last));
            StepTo(EdgeOf(run, atEnd: run < last));
        }
        StepTo(IsMirrored(run) ? set.seconds - time : time);
    }

    private double EdgeOf(int run, bool atEnd) => atEnd != IsMirrored(run) ? set.seconds : 0;

    private void StepTo(double to)
    {
        var begin = to >= place ? 0 : set.seconds;
        for (var i = 0; i < steps.Count && to >= place && !isKilled; i++)
        {
            steps[i].FollowOn(to - begin);
            begin += steps[i].fullLength;
        }
        // On the way back the earlier steps have the last word.
        for (var i = steps.Count - 1; i >= 0 && to < place && !isKilled; i--)
        {
            begin -= steps[i].fullLength;
            steps[i].FollowBack(to - begin);
        }
        place = to;
    }

    private void FollowOn(double time)
    {
        var to = time - set.delay;
        if (to < 0) return;
        if (to > set.length - nearly) to = set.length;
        if (hasBegun && to == position) return;
        if (Seek(to)) set.done?.Invoke();
    }

    private void FollowBack(double time)
    {
        if (!hasBegun) return;
        var to = Math.Max(0, time - set.delay);
        if (to < position) Seek(to);
        if (to <= 0) hasBegun = false;
    }
}
