namespace Game;

/// <summary>One skill as a part grants it: what the grant and the characteristics add, and its texts.</summary>
public partial class SkillInfo(string name, IPartProperty part, int levelAdd, int starAdd, int quality, string remark)
{
    public readonly string name = name;

    /// <summary>The level and star of the granting part.</summary>
    public readonly IPartProperty partLevel = part;

    public readonly int levelAdd = levelAdd;
    public int levelCharAdd;
    public readonly int starAdd = starAdd;
    public int starCharAdd;
    public float specialAddPercent;
    public int specialUp;
    public int cdReducePointChar;
    public float attrAddPercentChar;
    public int attackCountAddChar;
    public float durationAddChar;
    public readonly int quality = quality;

    /// <summary>Where the grant came from.</summary>
    public readonly string remark = remark;

    public readonly InfoSkill? infoSkill = InfoSkill.Get(name);

    public int level => partLevel.level + levelAdd + levelCharAdd;
    public int star => partLevel.star + starAdd + starCharAdd;
    public float genericLevel => ConfigPartGrowth.GetSkillenericLevel(level, star, partLevel.quality);
}
