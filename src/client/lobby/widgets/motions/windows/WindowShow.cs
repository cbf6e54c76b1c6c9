/*
 * Moves a whole window across by its reference width and keeps shown in step. Both directions use
 * the component itself as the tween owner, so starting one ends the other, and a time above 0 is
 * only a switch: 2 runs for 0.25 seconds too.
 */
namespace Game;

/// <summary>Slides a window in and out; a time of 0 does it at once, any other takes the usual time.</summary>
public sealed class WindowShow : Component
{
    private const float slideTime = 0.25f;
    private const float blockTime = 1;

    [Authored] public Vector2 referenceResolution = new(1080, 2160);
    [Authored] public bool shown;

    public void Show(float time)
    {
        if (shown) return;
        shown = true;
        // A slide out still running would switch the object off at its end.
        Tweens.Kill(this);
        sceneObject.SetActive(true);
        Slide.PutAt(sceneObject, 0);
        if (time <= 0) return;
        Slide.In(this, sceneObject, slideTime, referenceResolution.x);
        if (sceneObject.Get<KestModalDialogBlockExit>() is not { } exit) return;
        exit.enabled = false;
        Tweens.Call(blockTime, () => exit.enabled = true).Unscaled();
    }

    public void Hide(float time)
    {
        shown = false;
        Slide.PutAt(sceneObject, 0);
        var slide = Slide.Out(this, sceneObject, slideTime, referenceResolution.x);
        if (time <= 0) slide.Complete();
    }
}
