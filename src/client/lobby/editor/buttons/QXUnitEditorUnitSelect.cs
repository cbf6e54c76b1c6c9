namespace Game;

/// <summary>Steps through the player's ships from the strongest on, as they ranked when the editor opened.</summary>
public class QXUnitEditorUnitSelect : UnitSelect<QXUnitEditorUIEvent>
{
    private const float offAlpha = 0.2f;

    [Authored] public Image? imageNext, imagePrev;

    private List<int> _sort = [];

    protected override List<int> order => _sort;

    protected override bool isBusy => QXUnitEditorUIEvent.inDragging;

    public override void OnUnitChange(int unitId)
    {
        // Ships can be dismantled or gained while the editor is open.
        _sort = [.. _sort.Where(QXWorldData.customUnits.Has).Union(QXWorldData.customUnits.unitIdList)];
        base.OnUnitChange(unitId);
        Shade(imageNext, buttonNext);
        Shade(imagePrev, buttonPrev);
    }

    protected override void OnEnable() =>
        _sort = [.. QX2GenericSourceScoreSort.StrongestFirst(QXWorldData.player.sourceList?.customUnits ?? []).Select(ship => ship.id)];

    private static void Shade(Image? image, Button button)
    {
        if (image != null) image.color = Color.white.WithAlpha(button.interactable ? 1 : offAlpha);
    }
}
