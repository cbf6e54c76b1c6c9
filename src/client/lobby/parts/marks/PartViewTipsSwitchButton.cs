/*
 * Holds the chosen kind of tips in a static property and moves it on at each tap. The click stores
 * the new kind, updates the button's own label and then raises a static event, on which the
 * visible tips panels draw themselves again.
 */
namespace Game;

/// <summary>Steps through the kinds of tips; the choice holds for all cells until the game ends.</summary>
public class PartViewTipsSwitchButton : Component
{
    [Authored] public Image imageHighlight = null!;
    [Authored] public Image? imageIcon;
    [Authored] public Text textDesc = null!;

    /// <summary>
    /// Static state outlives the scene objects, so a reset puts the kind back to Level and drops
    /// the listeners.
    /// </summary>
    static PartViewTipsSwitchButton() => Engine.OnReset(() => (partViewTipsKind, onPartViewTipsKindChange) = (default, null));

    public static event Action<PartViewTipsKind>? onPartViewTipsKindChange;

    public static PartViewTipsKind partViewTipsKind { get; set; }

    protected override void OnCreate() => sceneObject.GetOrAdd<Button>().clicked.Add(OnClick);

    /// <summary>
    /// The kind may have changed while this button was disabled, so the label is written again.
    /// </summary>
    protected override void OnEnable() => ShowKind();

    private void OnClick()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        // Wraps round at the count of 3: from 2 the sum is 3, and 3 % 3 gives 0, which is Level.
        partViewTipsKind = (PartViewTipsKind)((int)(partViewTipsKind + 1) % (int)PartViewTipsKind.__Count);
        ShowKind();
        // Raised after the property is set, so a listener that reads it instead of the argument
        // gets the same kind.
        onPartViewTipsKindChange?.Invoke(partViewTipsKind);
    }

    private void ShowKind()
    {
        textDesc.text = KestLocalization.GetUI("PartViewTipsKindShort", $"{partViewTipsKind}");
        imageHighlight.enabled = partViewTipsKind != PartViewTipsKind.Level;
    }
}
