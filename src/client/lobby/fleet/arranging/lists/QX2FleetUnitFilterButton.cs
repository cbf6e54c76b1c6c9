namespace Game;

/// <summary>Narrows the list of standard units to one class; a second click shows all again.</summary>
public class QX2FleetUnitFilterButton : FleetWidget
{
    private static readonly Color restingIcon = new(0.7f, 0.7f, 0.7f, 0.7f);

    [Authored] public FleetUnitFilter filter;
    [Authored] public Color colorActive = Color.white;
    [Authored] public Sprite? spriteActive;
    [Authored] public Color colorUnactive = Color.white;
    [Authored] public Sprite? spriteUnactive;

    private bool isActive => arrangement.curUnitFilter == filter;

    protected override void OnCreate() => sceneObject.Get<Button>()!.clicked.Add(OnClick);

    // The filter outlasts the page, and the player must see why his list is short.
    protected override void OnEnable()
    {
        base.OnEnable();
        OnUnitFilterChange(arrangement.curUnitFilter);
    }

    public void OnClick()
    {
        if (arrangement.inDragging) return;
        Play(QXAudio.UIButtonClick);
        arrangement.ChangeUnitFilter(isActive ? FleetUnitFilter.None : filter);
    }

    protected override void OnUnitFilterChange(FleetUnitFilter filter)
    {
        var image = sceneObject.Get<Image>()!;
        (image.color, image.sprite) = isActive ? (colorActive, spriteActive) : (colorUnactive, spriteUnactive);
        sceneObject.children[0].Get<Image>()!.color = isActive ? Color.white : restingIcon;
    }
}
