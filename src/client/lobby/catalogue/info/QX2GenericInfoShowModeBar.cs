/*
 * Keeps the chosen tab in QXOption and not in a field, so a bar that is shown later opens on the
 * same tab. Show stores the callback and selects the toggle to match; a click saves the new mode
 * first and then calls back, so the callback already reads the new choice.
 */
using KestUI;

namespace Game;

/// <summary>The two tabs of an info panel; the choice holds for all panels.</summary>
public class QX2GenericInfoShowModeBar : Component
{
    [Authored] public KestToggleGroup tgGroup = null!;
    [Authored] public KestToggle toggleAll = null!;
    [Authored] public KestToggle toggleInfor = null!;

    private Action? onModeChanged;

    public QX2GenericInfoShowMode mode => QXOption.genericInfoShowMode.value;

    protected override void OnCreate() => toggleAll.onValueChanged = toggleInfor.onValueChanged = OnValueChanged;

    public void Show(Action? onModeChanged)
    {
        this.onModeChanged = onModeChanged;
        tgGroup.InitWithSpecialOn(mode == QX2GenericInfoShowMode.Infor ? toggleInfor : toggleAll);
    }

    public void OnValueChanged(KestToggle toggle, bool value, int triggerType)
    {
        // Passes only for the toggle that a click turned on, so a change made by code neither
        // writes the option nor calls back.
        if (!value || triggerType != KestToggle.TriggerType.UIClick) return;
        QXOption.genericInfoShowMode.value = toggle == toggleInfor ? QX2GenericInfoShowMode.Infor : QX2GenericInfoShowMode.All;
        onModeChanged?.Invoke();
    }
}
