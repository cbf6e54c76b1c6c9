/*
 * Pairs a reader and a writer for one property, so that a TweenRun can change positions, colours
 * and single floats alike as four numbers. A run reads an unknown start value through Read, then
 * hands each new value to Write with its axes. The target comes with each call, so one static
 * track serves many tweens at once.
 */
using Numbers = System.Numerics.Vector4;

namespace Orrery;

/// <summary>A property that tweens can change, as up to four numbers.</summary>
internal sealed class Track(Func<object, Numbers> read, Action<object, Numbers> write)
{
    /// <summary>The target is the action that takes the number.</summary>
    internal static readonly Track value = new(_ => default, (o, v) => ((Action<float>)o)(v.X));

    internal static readonly Track position = Of<SceneObject>(o => o.position, (o, v) => o.position = v);
    internal static readonly Track localPosition = Of<SceneObject>(o => o.localPosition, (o, v) => o.localPosition = v);
    internal static readonly Track localScale = Of<SceneObject>(o => o.localScale, (o, v) => o.localScale = v);
    internal static readonly Track localAngles = Of<SceneObject>(o => o.localAngles, (o, v) => o.localAngles = v);
    /// <summary>
    /// Needs a target with a uiRect; the target is the scene object, under which Tweens also looks
    /// up a rectangle.
    /// </summary>
    internal static readonly Track anchoredPosition = Of<SceneObject>(o => o.uiRect!.anchoredPosition,
        (o, v) => o.uiRect!.anchoredPosition = v);
    internal static readonly Track offsetMin = Of<SceneObject>(o => o.uiRect!.offsetMin, (o, v) => o.uiRect!.offsetMin = v);
    internal static readonly Track offsetMax = Of<SceneObject>(o => o.uiRect!.offsetMax, (o, v) => o.uiRect!.offsetMax = v);

    internal static readonly Track color = new(
        o => ((IColored)o).color.ToNumbers(),
        (o, v) => ((IColored)o).color = new Color(v.X, v.Y, v.Z, v.W));

    internal static readonly Track fill = Of<Image>(o => o.fillAmount, (o, v) => o.fillAmount = v);

    /// <summary>
    /// Reading spreads the float over all four numbers; writing takes X alone.
    /// </summary>
    internal static Track Of<T>(Func<T, float> read, Action<T, float> write) => new(o => new(read((T)o)), (o, v) => write((T)o, v.X));

    private static Track Of<T>(Func<T, Vector3> read, Action<T, Vector3> write) =>
        new(o => read((T)o).ToNumbers(), (o, v) => write((T)o, new Vector3(v.X, v.Y, v.Z)));

    internal Numbers Read(object target) => read(target);

    /// <summary>Sets the numbers of the given axes and leaves the others as they are.</summary>
    internal void Write(object target, Numbers numbers, Axes axes)
    {
        if (axes != Axes.All)
        {
            // Read afresh at each write, so that a MoveX and a MoveY on one object don't undo each
            // other: with Axes.X, 5 over a present (1, 2, 3) writes (5, 2, 3).
            var present = read(target);
            if ((axes & Axes.X) == 0) numbers.X = present.X;
            if ((axes & Axes.Y) == 0) numbers.Y = present.Y;
            if ((axes & Axes.Z) == 0) numbers.Z = present.Z;
            if ((axes & Axes.W) == 0) numbers.W = present.W;
        }
        write(target, numbers);
    }
}
