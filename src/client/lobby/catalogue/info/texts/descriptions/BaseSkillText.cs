namespace Game;

/// <summary>A text about a base skill as the player has it, with all that strengthens it; other entries leave it alone.</summary>
public abstract class BaseSkillText : SourceText
{
    protected override string? emptyText => null;

    protected override string? TextOf(QX2GenericSource source)
    {
        if (source.type != GenericType.BaseSkill) return null;
        var property = new VirtualPartProperty(source.levelBase, source.starBase);
        property.ApplyGlobalChar(source.player, source.name);
        var levelAdd = source.player.units!.GetLevelUpAddForBaseSkill(source.name);
        var skill = new SkillInfo(source.name, property, levelAdd, 0, -1, "");
        property.charList.GetCharSkillGain(skill);
        return TextOf(skill);
    }

    protected abstract string TextOf(SkillInfo skill);
}
