namespace Game;

/// <summary>What a base skill does, with all that strengthens it.</summary>
public class QX2GenericInfo_BaseSkillDescText : BaseSkillText
{
    protected override string TextOf(SkillInfo skill, VirtualPartProperty property, PlayerData player)
    {
        property.ApplyGlobalChar(player, skill.name);
        property.charList.GetCharSkillGain(skill);
        return Describe(skill, showName: false);
    }
}
