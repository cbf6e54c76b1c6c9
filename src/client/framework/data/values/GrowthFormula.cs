namespace Game;

/// <summary>The formulas by which a value grows with a level.</summary>
public enum GrowthFormula
{
    Normal, LevelUp, LevelUpQuality, ExpRequire, Accumulation1, Accumulation2,
}
