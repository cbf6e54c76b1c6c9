/*
 * Fades a glow in, holds it and fades it out, driven by one timer that Play sets to zero and
 * OnStep advances. Stop ends it at once, also when the component is disabled.
 */
namespace Game;

/// <summary>A glow that comes, stays for a moment and goes.</summary>
public sealed class SpriteGlowOneTime : SpriteGlow
{
    [Authored] public float offAlpha;
    [Authored] public float onAlpha;
    [Authored] public float onDuration;
    [Authored] public float stayDuration;
    [Authored] public float offDuration = 0.1f;

    private float timer;

    public bool inPlay { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        glow.enabled = false;
        SetAlpha(offAlpha);
    }

    /// <summary>Nothing while it plays.</summary>
    public void Play()
    {
        if (!inPlay) (inPlay, glow.enabled, timer) = (true, true, 0);
    }

    public void Stop() => (inPlay, glow.enabled) = (false, false);

    protected override void OnDisable() => Stop();

    protected override void OnStep()
    {
        if (!inPlay) return;
        timer += Time.step;
        // The smaller of the two parts wins. With durations of 0.2, 0.5 and 0.1, alpha is halfway
        // at 0.1 and again at 0.75. A duration of zero counts as a full part, so that fade is a
        // jump.
        var left = onDuration + stayDuration + offDuration - timer;
        if (left <= 0) Stop();
        else SetAlpha(offAlpha + (onAlpha - offAlpha) * MathF.Min(Part(timer, onDuration), Part(left, offDuration)));
    }

    private static float Part(float time, float whole) => whole <= 0 ? 1 : Math.Clamp(time / whole, 0, 1);
}
