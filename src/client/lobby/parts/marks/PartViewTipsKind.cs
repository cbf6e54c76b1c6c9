namespace Game;

/// <summary>What the cells of parts tell beside the picture.</summary>
public enum PartViewTipsKind
{
    Level, GenericScoreLevel, PartSubAdvance, __Count,
}
