namespace Orrery;

/// <content>A sequence: it plays other tweens, its steps, one after the other.</content>
internal sealed partial class TweenRun
{
    /// <summary>Sums of times are never quite exact.</summary>
    private const double nearly = 1e-6;

    private readonly List<TweenRun> steps = [];

    /// <summary>Where a sequence stands among its steps; backwards while it runs back.</summary>
    private double place;

    /// <summary>Played by a sequence and not on its own.</summary>
    internal bool isStep { get; private set; }

    private double fullLength => set.delay + set.length;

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
