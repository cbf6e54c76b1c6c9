/*
 * A click asks the hub for the layer, and the hub's event, not the click, then lights the matching
 * button and shades the others.
 */
namespace Game;

/// <summary>Chooses a layer of slots, and is lit while that is shown.</summary>
public abstract class SlotLayerButton<THub> : KestSceneLoadBehaviour where THub : UnitHub<THub>
{
    private static readonly Color shade = new(0.5f, 0.5f, 0.5f, 0.5f);

    [Authored] public SlotLayer slotLayer;
    [Authored] public Image? imageHighlight, imageIcon;

    private Color _colorOrign;

    public override void SceneInit() => UnitHub<THub>.onSlotLayerChange += OnSlotLayerChange;

    protected override void OnCreate()
    {
        // Shading starts from this stored colour, so an alpha of 1 stays at 0.5 after repeated
        // events instead of sinking to 0.25.
        if (imageIcon != null) _colorOrign = imageIcon.color;
        sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);
    }

    protected virtual void OnClick()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        if (UnitHub<THub>.curSlotLayer != slotLayer) UnitHub<THub>.SlotLayerChange(slotLayer);
    }

    private void OnSlotLayerChange(int unitId, SlotLayer shown)
    {
        if (imageIcon != null) imageIcon.color = shown == slotLayer ? _colorOrign : _colorOrign * shade;
        if (imageHighlight != null) imageHighlight.enabled = shown == slotLayer;
    }
}
