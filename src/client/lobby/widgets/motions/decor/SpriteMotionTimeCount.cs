namespace Game;

/// <summary>A sprite that waits a moment whenever it is switched on, breathes a number of times, and vanishes.</summary>
public sealed class SpriteMotionTimeCount : BreathingSprite
{
    private const float startDelay = 3;

    /// <summary>The number of breaths; 0 goes on without end.</summary>
    [Authored] public int showTime;

    private float delay;
    private int turns;

    private bool isOver => showTime > 0 && turns >= 2 * showTime;

    protected override void OnEnable()
    {
        sprite.enabled = true;
        sprite.color = Color.white.WithAlpha(0);
        timer = default;
        turns = 0;
        delay = startDelay;
    }

    protected override void OnStep()
    {
        if (KestGlobal.pause) return;
        delay -= Time.step;
        if (delay > 0 || isOver) return;
        if (Breathe()) turns++;
        if (isOver) sprite.enabled = false;
    }
}
