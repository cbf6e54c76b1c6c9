namespace Game;

/// <summary>The attacks of a skill, counted over all its fire points.</summary>
public class PartAttributeSkillAttackCount(string name, string firePointCountNameInInfo, string descKey, int limit)
    : PartAttributeInt(name, descKey, limit)
{
    public readonly string firePointCountNameInInfo = firePointCountNameInInfo;

    /// <summary>Held as a plain whole number, the attribute counts one fire point only.</summary>
    public new void Load_SkillAttr(Part? part, SkillAttr attr)
    {
        base.Load_SkillAttr(part, attr);
        var points = attr.info.GetInt(firePointCountNameInInfo, 1);
        base1 *= points;
        levelUp1 *= points;
        starUp1 *= points;
        levelUp *= points;
        starUp *= points;
        base_ *= points;
        char_ *= points;
    }
}
