/*
 * Ties four toggles to one of two stored effect levels, picked by isBattleFastSpeed; the base
 * class reads current when the row is enabled and writes it on a click.
 */
using KestUI;

namespace Game;

/// <summary>Chooses how many effects battles show at one of their speeds.</summary>
public sealed class QXDisplayEffectLevelToggleGroup : OptionToggleGroup<DisplayEffectLevel>
{
    [Authored] public KestToggle high = null!;
    [Authored] public KestToggle middle = null!;
    [Authored] public KestToggle low = null!;
    [Authored] public KestToggle powerSaveing = null!;
    [Authored] public bool isBattleFastSpeed;

    private KestPerfEnum<DisplayEffectLevel> option =>
        isBattleFastSpeed ? QXOption.displayEffectLevelFastSpeed : QXOption.displayEffectLevelNormal;

    /// <summary>
    /// PowerSaving stands last, so its toggle also lights up for a stored value that matches none.
    /// </summary>
    private protected override (KestToggle, DisplayEffectLevel)[] choices =>
    [
        (high, DisplayEffectLevel.High),
        (middle, DisplayEffectLevel.Middle),
        (low, DisplayEffectLevel.Low),
        (powerSaveing, DisplayEffectLevel.PowerSaving),
    ];

    private protected override DisplayEffectLevel current
    {
        get => option;
        set
        {
            option.Set(value);
            // Outside the lobby the choice is only stored here, not applied.
            if (Common.gameState == GameState.Lobby) SystemOptionHelper.ApplyDisplayEffectLevel(false);
        }
    }
}
