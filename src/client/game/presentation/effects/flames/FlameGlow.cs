/*
 * Fades the glow's alpha with tweens and keeps in _inPlay which of the two uses owns it. Each
 * change of use passes through Begin, which kills the tweens of the last one and shows the glow,
 * so a flash and a hold replace each other.
 */
namespace Game;

/// <summary>A glow at an engine that either flashes once or is held on.</summary>
public sealed class FlameGlow : SpriteGlow
{
    [Authored] public float offAlpha, onAlpha;
    [Authored] public float onDuration, stayDuration, offDuration = 0.2f;

    private readonly Action end, hide;
    private Mode _inPlay;

    public FlameGlow()
    {
        end = Reset;
        hide = Hide;
    }

    private enum Mode { Idle, Flash, Held }

    public bool inPlay => _inPlay != Mode.Idle;

    protected override void OnCreate()
    {
        base.OnCreate();
        Reset();
    }

    protected override void OnDisable() => Reset();

    public void Reset()
    {
        Begin(Mode.Idle);
        SetAlpha(0);
        // Has to follow Begin, because that shows the glow even for Idle.
        Hide();
    }

    public void PlayOneTime()
    {
        if (_inPlay == Mode.Flash) return;
        Begin(Mode.Flash);
        Tweens.Fade(glow, onAlpha, onDuration).From(offAlpha).Id(this);
        // With 0.1 on, 0.3 stay and 0.2 off, it falls from 0.4 to 0.6 seconds, and only then does
        // Reset make it Idle.
        Tweens.Fade(glow, offAlpha, offDuration).Delay(onDuration + stayDuration).Id(this).OnDone(end);
    }

    public void StopOneTime() => Reset();

    public void PlayOnOff()
    {
        if (_inPlay == Mode.Held) return;
        Begin(Mode.Held);
        Tweens.Fade(glow, onAlpha, onDuration).Id(this);
    }

    public void StopOnOff()
    {
        if (_inPlay != Mode.Held) return;
        // Already Idle while it fades out, so a new start in that time is accepted and kills both
        // the fade and its hide.
        Begin(Mode.Idle);
        Tweens.Fade(glow, offAlpha, offDuration).Id(this).OnDone(hide);
    }

    public void StartSprint() => PlayOnOff();
    public void StopSprint() => StopOnOff();

    public void Stop()
    {
        if (_inPlay == Mode.Flash) StopOneTime();
        else StopOnOff();
    }

    private void Begin(Mode mode)
    {
        _inPlay = mode;
        Tweens.Kill(this);
        Show();
    }
}
