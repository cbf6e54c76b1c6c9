/*
 * Looks through the touches in each step and flashes its single mark at the first one that has
 * ended. The component created last is the shared instance, through which the static Clear hides
 * the mark and Reset also kills its tweens.
 */
namespace Game;

/// <summary>Flashes a mark where the player has lifted a finger.</summary>
public sealed class ScreenPointerShow : Component
{
    private const float fadeTime = 0.2f;

    [Authored] public Image pointer = null!;

    public static ScreenPointerShow? instance { get => field.Living(); private set; }

    public static void Clear() => instance.Living()?.pointer.sceneObject.SetActive(false);

    public static void Reset()
    {
        Clear();
        if (instance != null) Tweens.Kill(instance);
    }

    protected override void OnCreate()
    {
        instance = this;
        Clear();
    }

    protected override void OnStep()
    {
        for (var i = 0; i < PointerEvents.touches.Count; i++)
        {
            if (PointerEvents.touches[i].phase != TouchPhase.Ended) continue;
            Flash(PointerEvents.touches[i].position);
            return;
        }
    }

    private void Flash(Vector2 point)
    {
        var mark = pointer.sceneObject;
        // Ends a flash that is still running, whose OnDone would otherwise hide the new mark too
        // early.
        Tweens.Kill(this);
        mark.SetActive(true);
        mark.localPosition = sceneObject.uiRect!.FromScreen(point);
        mark.localScale = Vector3.zero;
        pointer.color = pointer.color.WithAlpha(0.6f);
        Tweens.Scale(mark, 1, 0.1f).Unscaled().Id(this);
        // Growing ends at 0.1 seconds; shrinking and fading run from 0.2 to 0.4, then Clear hides
        // the mark.
        Tweens.Scale(mark, 0, fadeTime).Delay(fadeTime).Unscaled().Id(this).OnDone(Clear);
        Tweens.Fade(pointer, 0, fadeTime).Delay(fadeTime).Unscaled().Id(this);
    }
}
