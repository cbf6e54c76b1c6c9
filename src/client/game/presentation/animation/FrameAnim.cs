/*
 * Turns elapsed time into a sprite and an alpha for a target. Init sets the frames, Play starts
 * the count, and OnUpdate has to be called in each frame to advance it; subclasses supply Show and
 * may change the clock through step. A positive loopTimes is what keeps OnUpdate working, and
 * Finish sets it to zero.
 */
namespace Game;

/// <summary>Shows sprites one after another on something that its owner hands over in each frame.</summary>
public abstract class FrameAnim<T> where T : class, IColored
{
    private const float shortest = 0.001f;
    private const int endless = 99;

    private Sprite[] sprites = [];
    private TransparentRamp ramp;
    private float timer;
    private float interval;
    private int loopTimes;
    private bool loopAlways;
    private bool showLast;
    private T? target;

    public float duration { get; private set; }
    public bool isPlay { get; private set; }

    protected abstract void Show(T target, Sprite? sprite);
    protected virtual float step => Time.step;

    public void Init(Sprite[] sprites, float duration, TransparentRamp transparentRamp)
    {
        this.sprites = sprites;
        this.duration = duration;
        ramp = transparentRamp;
        loopAlways = true;
    }

    public void SetDuration(float seconds) => duration = seconds;

    /// <summary>Nothing while it plays. Less than one time means without end; the interval is the pause between two times.</summary>
    public void Play(int loopTimes, bool showLast, float loopInterval)
    {
        if (isPlay) return;
        // With too short a duration nothing starts: loopTimes becomes 0 below, and OnUpdate
        // returns early.
        isPlay = duration > shortest;
        this.showLast = showLast;
        interval = loopInterval;
        loopAlways = loopTimes < 1;
        timer = 0;
        var wanted = loopAlways ? endless : loopTimes;
        this.loopTimes = isPlay ? wanted : 0;
    }

    public void Stop()
    {
        if (isPlay) Finish();
    }

    public void OnUpdate(T target)
    {
        if (duration <= 0 || loopTimes < 1) return;
        this.target = target;
        timer += step;
        if (timer > duration) EndPass();
        else if (timer <= 0) Show(target, null);
        else ShowFrame(target, timer / duration);
    }

    private void EndPass()
    {
        // An endless run gets its full count back after each pass and so never reaches zero.
        loopTimes = loopAlways ? endless : loopTimes - 1;
        // The overshoot is carried on, and a pause makes the timer negative: at 0.51 with a
        // duration of 0.5 and an interval of 0.2 it becomes -0.19, and OnUpdate shows no sprite
        // until it is above zero.
        if (loopTimes < 1) Finish();
        else timer -= duration + (interval > shortest ? interval : 0);
    }

    private void Finish()
    {
        isPlay = false;
        loopTimes = 0;
        timer = 0;
        if (!showLast && Alive(target)) Show(target, null);
    }

    private void ShowFrame(T target, float part)
    {
        if (ramp != TransparentRamp.None) target.color = target.color.WithAlpha(AlphaAt(part));
        // With four sprites a part of 0.6 gives index 2. A part of exactly 1 would give 4, so it
        // is held at 3.
        if (sprites.Length > 0) Show(target, sprites[Math.Min((int)(part * sprites.Length), sprites.Length - 1)]);
    }

    private float AlphaAt(float part) => ramp switch
    {
        TransparentRamp.BecomeOpaque => part,
        TransparentRamp.BecomeTransparent => 1 - part,
        _ => 1 - part / 2,
    };
}
