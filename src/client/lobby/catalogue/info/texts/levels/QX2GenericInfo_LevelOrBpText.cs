/*
 * Shows a level or a blueprint count and redraws itself when the player's option changes. MC_Show
 * records the entry and the option's value; OnStep compares that value with the option and calls
 * MC_Show again when they differ.
 */
namespace Game;

/// <summary>The level or the number of blueprints, as the player has chosen.</summary>
public class QX2GenericInfo_LevelOrBpText : LevelText
{
    /// <summary>
    /// True shows levels, false blueprint counts.
    /// </summary>
    private bool curLevelOrBlueprint;
    private QX2GenericSource? source;

    public override void MC_Show(QX2GenericSource source)
    {
        curLevelOrBlueprint = QXOption.fleetShowLevelOrBlueprint.value;
        this.source = source;
        base.MC_Show(source);
    }

    protected override void OnStep()
    {
        if (source is not null && curLevelOrBlueprint != QXOption.fleetShowLevelOrBlueprint.value) MC_Show(source);
    }

    protected override string TextOf(QX2GenericSource source)
    {
        if (!curLevelOrBlueprint && source.isResearched) return $"<color=#49CEFFFF>{source.blueprintCount}</color>";
        return source.isInFleet ? LevelOf(source) : "";
    }
}
