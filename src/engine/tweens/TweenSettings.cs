/*
 * Carries what a tween is to do from Tweens and the Tween handle into its TweenRun, which fills in
 * the start and end as it begins.
 */
using Numbers = System.Numerics.Vector4;

namespace Orrery;

/// <summary>What a tween was told to do.</summary>
internal struct TweenSettings()
{
    internal Track? track;
    internal object? target;
    internal Axes axes;
    internal Numbers start;
    internal Numbers end;
    internal bool startIsKnown;
    /// <summary>
    /// Cleared once the start has been added to the end, so that a restart doesn't add it twice.
    /// </summary>
    internal bool endIsOffset;

    internal double seconds;
    internal float delay;
    internal int loops = 1;
    internal Loop loop;
    internal Ease ease = Ease.OutQuad;
    internal Curve? curve;
    internal bool isUnscaled;
    internal bool isKept;

    internal object? owner;
    internal string? tag;
    internal Action? started;
    internal Action? stepped;
    internal Action? done;

    /// <summary>The time that all its runs take together.</summary>
    internal readonly double length => loops < 0 && seconds > 0 ? double.PositiveInfinity : seconds * Math.Max(1, loops);

    /// <summary>
    /// A curve goes before the ease.
    /// </summary>
    internal readonly float Eased(float time) => curve is null ? Easing.At(ease, time) : curve.At(time);
}
