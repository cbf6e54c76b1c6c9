/*
 * Joins the localized name of the root part with the unit's level and stars, each behind its own
 * flag; showStarLabel chooses words over a short form such as +3, and 0 stars add nothing.
 */
namespace Game;

/// <summary>The kind of a ship, with its level and stars.</summary>
public class AssembleUnitInfo_UnitName : AssembleUnitText
{
    [Authored] public bool showLevel = true;
    [Authored] public bool showStar = true;
    [Authored] public bool showStarLabel = true;

    protected override string TextOf(AssembleUnit unit)
    {
        var words = KestLocalization.GetCore("MainFrameUnit", unit.rootPart!.dataPart!.name);
        if (showLevel) words += $" {KestLocalization.FormatType("Default", "LevelText", unit.level)}";
        return showStar && unit.star > 0 ? $"{words} {Stars(unit.star, inWords: showStarLabel)}" : words;
    }
}
