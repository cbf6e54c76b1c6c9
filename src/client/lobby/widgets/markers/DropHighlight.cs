/*
 * Fades an image between the alpha it was created with and a faint one from Pulse until Stop, and
 * hides it otherwise.
 */
namespace Game;

/// <summary>Lets the image of its object pulse while something is dragged that could be dropped there.</summary>
public sealed class DropHighlight : Component
{
    private const float faintAlpha = 0.1f;
    private const float pulseTime = 0.7f;

    private Image image = null!;
    private float fullAlpha;

    public void Pulse(float delay = 0)
    {
        Tweens.Kill(image);
        image.enabled = true;
        // A fade that was cut off leaves the alpha somewhere in between, so a new pulse starts
        // again from the full value.
        image.color = image.color.WithAlpha(fullAlpha);
        Tweens.Fade(image, faintAlpha, pulseTime).Loops(-1, Loop.ThereAndBack).Delay(delay).Unscaled();
    }

    public void Stop()
    {
        if (image == null) return;
        Tweens.Kill(image);
        image.enabled = false;
    }

    protected override void OnCreate()
    {
        image = sceneObject.Get<Image>()!;
        fullAlpha = image.color.a;
        Stop();
    }

    protected override void OnDisable() => Stop();
}
