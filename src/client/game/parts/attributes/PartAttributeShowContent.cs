namespace Game;

/// <summary>What a part text shows of each attribute: its value, or what a level or a star would add.</summary>
public enum PartAttributeShowContent
{
    Current, LevelUpAdd, StarUpAdd,
}
