/*
 * Shows the tabs and stores the chosen one in QXOption, from which mode reads it back; a bar tells
 * just the callback of its last Show.
 */
using KestUI;

namespace Game;

/// <summary>The three tabs of a part's panel; the choice holds for all panels.</summary>
public class PartViewInfoShowModeBar : Component
{
    [Authored] public KestToggleGroup tgGroup = null!;
    [Authored] public KestToggle toggleSimpe = null!, toggleAll = null!, toggleInfor = null!;

    private Action? onModeChanged;

    public PartViewInfoShowMode mode => QXOption.partViewInfoShowMode.value;

    /// <summary>In the order of the modes.</summary>
    private KestToggle[] toggles => [toggleSimpe, toggleAll, toggleInfor];

    protected override void OnCreate()
    {
        foreach (var toggle in toggles) toggle.onValueChanged = OnValueChanged;
    }

    public PartViewInfoShowMode Show(Action? onModeChanged)
    {
        this.onModeChanged = onModeChanged;
        tgGroup.InitWithSpecialOn(toggles[(int)mode]);
        return mode;
    }

    private void OnValueChanged(KestToggle toggle, bool value, int triggerType)
    {
        // The tab that goes off reports false, and a tab set by code isn't a click; neither is a
        // choice by the player.
        if (!value || triggerType != KestToggle.TriggerType.UIClick) return;
        // Stored before the callback, which reads mode.
        QXOption.partViewInfoShowMode.value = (PartViewInfoShowMode)Array.IndexOf(toggles, toggle);
        onModeChanged?.Invoke();
    }
}
