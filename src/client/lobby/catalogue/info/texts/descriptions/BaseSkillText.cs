namespace Game;

/// <summary>A text about a base skill at the level that the player has it; other entries leave it alone.</summary>
public abstract class BaseSkillText : SourceText
{
    protected override string? emptyText => null;

    protected override string? TextOf(QX2GenericSource source)
    {
        if (source.type != GenericType.BaseSkill) return null;
        var property = new VirtualPartProperty(source.levelBase, source.starBase);
        var levelAdd = source.player.units!.GetLevelUpAddForBaseSkill(source.name);
        return TextOf(new SkillInfo(source.name, property, levelAdd, 0, -1, ""), property, source.player);
    }

    protected abstract string TextOf(SkillInfo skill, VirtualPartProperty property, PlayerData player);
}
