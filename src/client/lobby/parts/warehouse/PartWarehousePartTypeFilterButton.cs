/*
 * Switches the view's type filter on a click and shows by shade and image whether its type is
 * chosen. Init must supply the view, with its filter set, before a state can be drawn. A click
 * just passes the new type to the view; the look changes when UpdateState is called.
 */
namespace Game;

/// <summary>Narrows the warehouse to one type of part; a second click shows all types.</summary>
public class PartWarehousePartTypeFilterButton : Component
{
    private const float offShade = 0.3f, offeredShade = 0.7f, fixedShade = 0.85f;

    [Authored] public PartRType type;

    /// <summary>Shown while its type is chosen.</summary>
    [Authored] public Image image = null!;

    private PartWarehouseView view = null!;

    private Button button => sceneObject.GetOrAdd<Button>();

    private bool allowsChanges => view.viewFilter!.EnableChange(PartFilterType.PartRType);

    private bool isChosen => view.viewFilter!.partRType == type;

    protected override void OnCreate()
    {
        // There is no view yet to ask, so the button starts dim until Init.
        Shade(offShade);
        button.clicked.Add(OnClick);
    }

    public void Init(PartWarehouseView view)
    {
        this.view = view;
        // Set here alone; UpdateState changes the look but not whether the button can be clicked.
        button.interactable = allowsChanges;
        UpdateState();
    }

    public void UpdateState()
    {
        image.enabled = isChosen && allowsChanges;
        // A free filter gives 1 to the chosen type and 0.7 to others; a fixed one gives 0.85 and
        // 0.3.
        if (allowsChanges) Shade(isChosen ? 1 : offeredShade);
        else Shade(isChosen ? fixedShade : offShade);
    }

    /// <summary>
    /// The shade is used for alpha as well, so a darker icon is also more transparent.
    /// </summary>
    private void Shade(float shade) => sceneObject.children[0].Get<Image>()!.color = new Color(shade, shade, shade, shade);

    private void OnClick()
    {
        QXAudioPlayer.PlayOneShot(QXAudio.UIButtonClick);
        view.ChangeFilter(isChosen ? PartRType._Error : type);
    }
}
