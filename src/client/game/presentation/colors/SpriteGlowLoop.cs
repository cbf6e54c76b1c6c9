/*
 * Starts an endless fade between startAlpha and endAlpha as soon as it is created. Nothing sets
 * inPlay back, so later calls of Play don't stack a second tween.
 */
namespace Game;

/// <summary>A glow that pulses without end.</summary>
public sealed class SpriteGlowLoop : SpriteGlow
{
    [Authored] public float startAlpha;
    [Authored] public float endAlpha;
    [Authored] public float duration;

    public bool inPlay { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        glow.enabled = true;
        Play();
    }

    public void Play()
    {
        if (inPlay) return;
        inPlay = true;
        Tweens.Fade(glow, endAlpha, duration).From(startAlpha).Loops(-1, Loop.ThereAndBack).Id(this);
    }
}
