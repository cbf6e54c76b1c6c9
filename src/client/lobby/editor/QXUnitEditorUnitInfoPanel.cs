/*
 * Replays the entrance effects when the slot layer changes: the background fades in each time,
 * while the name's animation plays only for SlotLayer.None. Both are optional and skipped when
 * unset.
 */
namespace Game;

/// <summary>The name and values of the ship in the editor; they come in with a flourish.</summary>
public class QXUnitEditorUnitInfoPanel : UnitInfoPanel<QXUnitEditorUIEvent>
{
    private const float fadeTime = 1;
    private const float nameAnimationStart = 0.25f;

    [Authored] public CanvasGroup? Bg;
    [Authored] public Animator? animator;

    protected override void OnSlotLayerChange(int unitId, SlotLayer slotLayer)
    {
        base.OnSlotLayerChange(unitId, slotLayer);
        if (Bg != null) FadeIn(Bg);
        if (slotLayer == SlotLayer.None && animator.Living() is { isActiveAndEnabled: true } motion)
            motion.Play("CustomUnitNameAnimation", nameAnimationStart);
    }

    private static void FadeIn(CanvasGroup group)
    {
        // Stops a fade that is still running, so that two don't drive the same alpha.
        Tweens.Kill(group);
        group.alpha = 0;
        Tweens.Fade(group, 1, fadeTime).Unscaled();
    }
}
