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

    /// <summary>Does nothing while it plays.</summary>
    public void Play()
    {
        if (inPlay) return;
        inPlay = true;
        glow.enabled = true;
        timer = 0;
        SetAlpha(offAlpha);
    }

    public void Stop()
    {
        inPlay = false;
        glow.enabled = false;
    }

    protected override void OnDisable() => Stop();

    protected override void OnStep()
    {
        if (!inPlay) return;
        timer += Time.step;
        var going = timer - onDuration - stayDuration;
        if (going >= offDuration) Stop();
        else if (going > 0) SetAlpha(float.Lerp(onAlpha, offAlpha, Eased(going, offDuration)));
        else SetAlpha(float.Lerp(offAlpha, onAlpha, Eased(timer, onDuration)));
    }

    /// <summary>Quick at first, like the tweens of the other glows; hits are too many for a sequence each.</summary>
    private static float Eased(float time, float whole) => time >= whole ? 1 : time / whole * (2 - time / whole);
}
