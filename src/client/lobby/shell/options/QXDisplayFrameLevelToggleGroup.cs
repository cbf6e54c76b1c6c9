/*
 * Ties two toggles to the stored frame level and applies a new choice at once.
 */
using KestUI;

namespace Game;

/// <summary>Chooses how many frames are drawn in a second.</summary>
public sealed class QXDisplayFrameLevelToggleGroup : OptionToggleGroup<DisplayFrameLevel>
{
    [Authored] public KestToggle high = null!;
    [Authored] public KestToggle middle = null!;

    /// <summary>
    /// Middle stands last, so any stored value other than High shows as middle.
    /// </summary>
    private protected override (KestToggle, DisplayFrameLevel)[] choices =>
        [(high, DisplayFrameLevel.High), (middle, DisplayFrameLevel.Middle)];

    private protected override DisplayFrameLevel current
    {
        get => QXOption.displayFrameLevel;
        set
        {
            QXOption.displayFrameLevel.Set(value);
            // Is handed no value, so the option has to be set before.
            SystemOptionHelper.ApplyDisplayFrame();
        }
    }
}
