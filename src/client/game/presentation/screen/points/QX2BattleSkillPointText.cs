namespace Game;

/// <summary>Shows the skill points that can be used.</summary>
public sealed class QX2BattleSkillPointText : PointText
{
    protected override int PointsOf(QX2PlayerBuilding building) => building.skillPoint;
}
