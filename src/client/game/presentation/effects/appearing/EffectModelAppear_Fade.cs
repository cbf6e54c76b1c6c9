/*
 * Sets the sprites' alpha to 0, raises it to 1 over the given seconds and then calls End, while
 * Restore returns it to 1 at once.
 */
namespace Game;

/// <summary>A ship fades in.</summary>
public class EffectModelAppear_Fade : EffectModelAppear
{
    protected override void Begin(float seconds)
    {
        Show(0);
        Tweens.Value(0, 1, seconds, Show).Id(this).OnDone(End);
    }

    private void Show(float alpha)
    {
        foreach (var sprite in modelSprites)
            if (sprite != null) sprite.color = sprite.color.WithAlpha(alpha);
    }

    protected override void Restore() => Show(1);
}
