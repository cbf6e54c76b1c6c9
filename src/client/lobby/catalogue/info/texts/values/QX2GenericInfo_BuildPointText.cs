namespace Game;

/// <summary>The build points that a unit costs.</summary>
public class QX2GenericInfo_BuildPointText : PointCostText
{
    protected override bool isForSkillPoints => false;
}
