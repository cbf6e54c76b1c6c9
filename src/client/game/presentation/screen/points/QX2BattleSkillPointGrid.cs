namespace Game;

/// <summary>Shows a pip for each skill point: first those that living units hold back, then those that can be used.</summary>
public sealed class QX2BattleSkillPointGrid : PointGrid
{
    [Authored] public Color colorUserable = Color.white;
    [Authored] public Color colorHold = Color.white;

    private (int userable, int hold) shown = (-1, -1);

    protected override void Show(QX2PlayerBuilding building)
    {
        var userable = building.skillPoint;
        var hold = building.skillPointHold;
        if (shown == (userable, hold)) return;
        shown = (userable, hold);
        ShowPips(userable + hold);
        for (var i = 0; i < userable + hold; i++) sceneObject.children[i].Get<Image>()!.color = i < hold ? colorHold : colorUserable;
    }
}
