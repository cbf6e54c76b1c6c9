/*
 * Turns a click into a change of the arrangement's item type and paints the tab by the type that
 * is then reported, so its look follows the shared choice, not the click.
 */
namespace Game;

/// <summary>The tab that has the list show one kind of entries.</summary>
public class QX2FleetItemTypeButton : FleetWidget
{
    [Authored] public GenericType itemType;
    [Authored] public Image imageHighlight = null!;
    [Authored] public Image imageIcon = null!;

    private Color _colorOrign;
    private bool _active;

    protected override void OnCreate()
    {
        _colorOrign = imageIcon.color;
        sceneObject.Get<Button>()!.clicked.Add(OnClick);
    }

    public void OnClick()
    {
        if (arrangement.inDragging) return;
        Play(QXAudio.UIButtonClick);
        if (!_active) arrangement.ChangeItemType(itemType);
    }

    protected override void OnItemTypeChange(GenericType type)
    {
        imageHighlight.enabled = _active = type == itemType;
        // Halfway to transparent black: an icon of (1, 1, 1, 1) rests at (0.5, 0.5, 0.5, 0.5).
        imageIcon.color = _active ? _colorOrign : Color.Lerp(_colorOrign, new Color(0, 0, 0, 0), 0.5f);
    }
}
