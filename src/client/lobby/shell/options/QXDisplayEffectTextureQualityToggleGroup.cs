/*
 * Ties two toggles to the engine's quality level, which is read and written directly, with no
 * stored option between.
 */
using KestUI;

namespace Game;

/// <summary>Chooses the engine's quality of pictures, until the game ends.</summary>
public sealed class QXDisplayEffectTextureQualityToggleGroup : OptionToggleGroup<Quality.Level>
{
    [Authored] public KestToggle high = null!;
    [Authored] public KestToggle low = null!;

    /// <summary>
    /// Low stands last, so any level other than Normal shows as low.
    /// </summary>
    private protected override (KestToggle, Quality.Level)[] choices => [(high, Quality.Level.Normal), (low, Quality.Level.Low)];

    private protected override Quality.Level current
    {
        get => Quality.level;
        set => Quality.level = value;
    }
}
