namespace Game;

/// <summary>Shows a pip for each build point.</summary>
public sealed class QX2BattleLeftPointGrid : PointGrid
{
    private int curCount = 1;

    protected override void Show(QX2PlayerBuilding building)
    {
        if (building.point == curCount) return;
        curCount = building.point;
        ShowPips(curCount);
    }
}
