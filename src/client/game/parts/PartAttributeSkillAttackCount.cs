namespace Game;

/// <summary>The attacks of a skill, counted over all its fire points.</summary>
public class PartAttributeSkillAttackCount(string name, string firePointCountNameInInfo, string descKey, int limit) : PartAttributeInt(name, descKey, limit)
{
    public readonly string firePointCountNameInInfo = firePointCountNameInInfo;

    public new void Load_SkillAttr(Part? part, SkillAttr attr) => throw new NotImplementedException();
}
