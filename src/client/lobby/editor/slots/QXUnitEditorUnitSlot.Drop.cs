/*
 * While enabled, an unlocked frame listens for drags: a part that fits makes it swell and pulse,
 * any other dims it. A drop checks the part against the ship, fits it into the slot, and only then
 * updates the cells of this frame and the source. The same test decides the invitation and the
 * drop.
 */
namespace Game;

/// <content>Invites the parts that fit while they are dragged, and takes them when they are dropped.</content>
public partial class QXUnitEditorUnitSlot : IDrop
{
    private const float invitingScale = 1.15f, scaleTime = 0.25f;
    private const float unfitAlpha = 0.5f;
    private const float warningHeight = 1.25f;

    [Authored] public DropHighlight? imageDropHighlight;

    private CanvasGroup group => sceneObject.GetOrAdd<CanvasGroup>();

    protected override void OnEnable()
    {
        base.OnEnable();
        if (isLock) return;
        QXUnitEditorUIEvent.onPartBeginDrag += OnBeginDrag;
        QXUnitEditorUIEvent.onPartEndDrag += OnEndDrag;
    }

    // A frame that goes back to the pool in the middle of a drag must not come out of it with its marks.
    protected override void OnDisable()
    {
        // Removing a handler that was never added does nothing, so a locked frame needs no test
        // here.
        QXUnitEditorUIEvent.onPartBeginDrag -= OnBeginDrag;
        QXUnitEditorUIEvent.onPartEndDrag -= OnEndDrag;
        Tweens.Kill(this);
        sceneObject.localScale = Vector3.one;
        group.alpha = 1;
    }

    public void OnBeginDrag(int unitId, DataPart partData)
    {
        var fits = Takes(partData);
        group.alpha = fits ? 1 : unfitAlpha;
        if (!fits) return;
        ScaleTo(invitingScale);
        imageDropHighlight.Living()?.Pulse();
    }

    public void OnEndDrag(int unitId, DataPart partData)
    {
        group.alpha = 1;
        ScaleTo(1);
        imageDropHighlight.Living()?.Stop();
    }

    public void OnDrop(PointerEvent e)
    {
        if (QXUnitEditorUIEvent.DroppedBy(e) is not { srcSlot: { } source } button || source.Get() is not { } part || !Takes(part)) return;
        if (!Part.InstallCheck(part, _unit, powerCostUseAdd: 0, level: -1, star: -1))
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIError);
            return;
        }
        button.Drop();
        // Read before Put replaces it: a part that lay here moves to the source slot, while null
        // just empties the source.
        var displaced = Get();
        if (!PartFitting.Fit(part, _unit, slot!))
        {
            QXAudioPlayer.PlayOneShot(QXAudio.UIError);
            return;
        }
        Put(part);
        if (displaced is null) source.Take();
        else source.Put(displaced);
        // An overload only warns; the part is fitted by now and stays.
        if (_unit.leftPower < 0) QXUIUtils.ShowText(KestLocalization.GetScene("Msg", "PowerSupplyOverLoad"), rect, warningHeight);
        QXAudioPlayer.PlayOneShot(QXAudio.UIPartInstall);
    }

    /// <summary>
    /// The part that this frame already holds doesn't count as fitting, so dropping it back changes
    /// nothing.
    /// </summary>
    private bool Takes(DataPart part) => !isLock && slot != null && slot.slotEnable == part.sub && part != Get();

    private void ScaleTo(float scale)
    {
        // Ends the running tween first, or two would pull the scale towards 1.15 and 1 at once.
        Tweens.Kill(this);
        Tweens.Scale(sceneObject, scale, scaleTime).Unscaled().Id(this);
    }
}
