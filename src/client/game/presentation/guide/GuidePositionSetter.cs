/*
 * Puts its own object at the target's position plus an offset, at start and again when SetTarget
 * finds another control. MC_ShowFront moves the target under this object's parent and can start an
 * endless pulse. MC_Restore undoes both from the remembered parent, scale and alpha, so the target
 * must not change between the two calls.
 */
namespace Game;

/// <summary>Pins a prompt beside a control, and can lift that control in front of a dark backdrop.</summary>
public sealed class GuidePositionSetter : Component
{
    private const float pulseTime = 0.25f;

    [Authored] public UIRect? target;

    /// <summary>From the target's place, in halves of its size.</summary>
    [Authored] public Vector2 offset;

    [Authored] public bool showFocusAnim;

    /// <summary>Whether the lifted control pulses in size; else it does in alpha.</summary>
    [Authored] public bool scaleOrFade = true;

    private SceneObject? old;
    private float oldScale = 1;
    private float oldAlpha = 1;

    protected override void OnStart() => Place();

    public void SetTarget(string path)
    {
        // A path that finds nothing leaves the former target and place as they are.
        if (SceneObject.FindActive(path)?.uiRect.Living() is not { } found) return;
        target = found;
        Place();
    }

    public void MC_ShowFront()
    {
        var lifted = target!.sceneObject;
        old = lifted.parent;
        oldScale = lifted.localScale.x;
        lifted.SetParent(sceneObject.parent, keepWorld: true);
        if (!showFocusAnim) return;
        // Must come before the fade is made, as it also adds the CanvasGroup that the fade needs.
        if (!scaleOrFade) oldAlpha = lifted.GetOrAdd<CanvasGroup>().alpha;
        var pulse = scaleOrFade
            ? Tweens.Scale(lifted, lifted.localScale * 1.2f, pulseTime)
            : Tweens.Fade(lifted.Get<CanvasGroup>()!, 0.6f, pulseTime);
        pulse.Ease(Ease.OutSine).Loops(-1, Loop.ThereAndBack).Unscaled().Id(this);
    }

    public void MC_Restore()
    {
        // Without an earlier lift there is no parent to return to.
        if (old == null) return;
        var lifted = target!.sceneObject;
        lifted.SetParent(old, keepWorld: true);
        if (!showFocusAnim) return;
        Tweens.Kill(this);
        if (scaleOrFade) lifted.localScale = new Vector3(oldScale, oldScale, 1);
        else lifted.Get<CanvasGroup>()!.alpha = oldAlpha;
    }

    private void Place()
    {
        if (target == null) return;
        Span<Vector3> corners = stackalloc Vector3[4];
        target.GetCorners(corners);
        // With a target 200 wide, half.x is 100, so an offset.x of 1.5 shifts the prompt by 150.
        var half = (corners[2] - corners[0]) * 0.5f;
        sceneObject.position = target.sceneObject.position + new Vector3(half.x * offset.x, half.y * offset.y);
    }
}
