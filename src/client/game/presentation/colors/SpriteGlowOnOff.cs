/*
 * Fades a glow towards onAlpha on Play and offAlpha on Stop, with inPlay to ignore repeated calls.
 * The tweens carry this object as their id, so one Kill clears the old ones before a new fade
 * begins. Disabling skips the fade: the glow is dark at once and can be played again.
 */
namespace Game;

/// <summary>A glow that comes when it is played and goes when it is stopped.</summary>
public class SpriteGlowOnOff : SpriteGlow
{
    [Authored] public float offAlpha;
    [Authored] public float onAlpha;
    [Authored] public float onDuration;
    [Authored] public float offDuration = 0.2f;

    private Action hide = null!;

    public bool inPlay { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        hide = Hide;
        SetAlpha(0);
        Hide();
    }

    protected override void OnDisable()
    {
        Tweens.Kill(this);
        inPlay = false;
        glow.enabled = false;
        SetAlpha(0);
    }

    /// <summary>Does nothing while it plays.</summary>
    public void Play()
    {
        if (inPlay) return;
        inPlay = true;
        glow.enabled = true;
        Tweens.Kill(this);
        Tweens.Fade(glow, onAlpha, onDuration).Id(this);
        // Comes after Kill, which would otherwise end the tweens that a subclass starts here under
        // the same id.
        OnPlay();
    }

    public void Stop()
    {
        if (!inPlay) return;
        inPlay = false;
        Tweens.Kill(this);
        Tweens.Fade(glow, offAlpha, offDuration).Id(this).OnDone(hide);
    }

    protected virtual void OnPlay() { }
}
