/*
 * Places a panel by one number, value. Show and Hide go through MoveTo, whose tween calls Step,
 * and Step alone stores value and moves the edges. OnStart has to measure height first, as both
 * end positions derive from it.
 */
namespace Game;

/// <summary>A panel that rises from below the lower edge of its parent.</summary>
public sealed class PanelMover : Component
{
    private const float dstMinY = 8;

    [Authored] public float duration = 0.15f;

    private float height;

    /// <summary>0 hidden, 1 shown.</summary>
    public float value { get; private set; }

    private float orignMinY => -1 - height;

    protected override void OnStart()
    {
        height = sceneObject.uiRect!.height;
        Step(0);
    }

    protected override void OnDestroy() => Tweens.Kill(this);

    public void Show(float delay)
    {
        if (value > 0.999f) return;
        if (delay > 0) Tweens.Call(delay, () => Show(0)).Id(this);
        else MoveTo(1);
    }

    /// <summary>Returns the seconds that it takes.</summary>
    public float Hide() => value < 0.001f ? 0 : MoveTo(0);

    private float MoveTo(float goal)
    {
        // A turn half way takes only its share: from 0.4 to 1 at 0.15 it is 0.09 seconds.
        var seconds = MathF.Abs(goal - value) * duration;
        Tweens.Kill(this);
        Tweens.Value(value, goal, seconds, Step).Id(this);
        return seconds;
    }

    private void Step(float v)
    {
        value = v;
        var rect = sceneObject.uiRect!;
        var bottom = float.Lerp(orignMinY, dstMinY, Math.Clamp(v, 0, 1));
        rect.offsetMin = rect.offsetMin with { y = bottom };
        // With a height of 100 the edges go from -101 and -9 to 8 and 100.
        rect.offsetMax = rect.offsetMax with { y = bottom + height - dstMinY };
    }
}
