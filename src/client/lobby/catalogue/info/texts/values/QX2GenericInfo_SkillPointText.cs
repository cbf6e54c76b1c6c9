namespace Game;

/// <summary>The skill points that a flagship costs.</summary>
public class QX2GenericInfo_SkillPointText : PointCostText
{
    protected override bool isForSkillPoints => true;
}
