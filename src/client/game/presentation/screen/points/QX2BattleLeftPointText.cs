namespace Game;

/// <summary>Shows the build points.</summary>
public sealed class QX2BattleLeftPointText : PointText
{
    protected override int PointsOf(QX2PlayerBuilding building) => building.point;
}
