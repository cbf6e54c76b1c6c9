namespace Game;

/// <summary>Base of the sprites whose alpha comes and goes evenly.</summary>
public abstract class BreathingSprite : Component
{
    /// <summary>The seconds from the least alpha to the most.</summary>
    [Authored] public float duration_Breath = 10;

    [Authored] public float minAlpha;
    [Authored] public float maxAlpha = 1;

    private protected SpriteRenderer sprite = null!;
    private protected PingPong timer;

    protected override void OnCreate() => sprite = sceneObject.Get<SpriteRenderer>()!;

    /// <summary>Returns whether the breath has turned.</summary>
    private protected bool Breathe()
    {
        var turns = timer.Advance(Time.step, duration_Breath);
        sprite.color = sprite.color.WithAlpha(float.Lerp(minAlpha, maxAlpha, timer.share));
        return turns;
    }
}
