/*
 * Starts at minAlpha and calls the base's Breathe each step, as long as isBreath is set and
 * nothing pauses.
 */
namespace Game;

/// <summary>A sprite that breathes without end.</summary>
public sealed class SpriteMotion : BreathingSprite
{
    [Authored] public bool isBreath;

    protected override void OnStart()
    {
        if (isBreath) sprite.color = sprite.color.WithAlpha(minAlpha);
    }

    protected override void OnStep()
    {
        if (isBreath && !KestGlobal.pause) Breathe();
    }
}
