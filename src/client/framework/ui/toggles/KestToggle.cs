/*
 * Sends changes through the group, if there is one, so that choosing one toggle switches the
 * others off. SetValue and OnClick of the base end in Change, which has the group store the choice
 * and notify the others; the OnNotify methods then set or report the state directly, without
 * entering Change again. Without a group, the toggle just takes the value.
 */
using Game;

namespace KestUI;

/// <summary>A switch of a group in which one at most is on, such as a tab.</summary>
public sealed class KestToggle : ToggleButton<KestToggle>
{
    /// <summary>Why a toggle reports its state.</summary>
    public static class TriggerType
    {
        public const int UIClick = 0;
        public const int SetState = 1;
        public const int Enable = 2;
        public const int Initialize = 3;
    }

    [Authored] public KestToggleGroup? toggleGroup;

    /// <summary>What the group stores when this one is chosen; without it the name of its object.</summary>
    [Authored] public string perfValue = "";

    private protected override bool hidesMarks => true;

    protected override void OnCreate()
    {
        if (toggleGroup != null) toggleGroup._Register(this, true);
        base.OnCreate();
        if (perfValue == "") perfValue = name;
        SetGraphicState();
    }

    protected override void OnEnable()
    {
        if (autoCheck) UpdateState();
    }

    protected override void OnStart()
    {
        if (toggleGroup == null)
            KestLog.Debug("KestToggle: toggleGroup == null, if you want a single-toggle, use KestSingleToggle instead for better", this);
    }

    protected override void OnDestroy() => toggleGroup.Living()?._Register(this, false);

    public void OnNotifyOff(bool valueChangeCallback, int triggerType)
    {
        if (isOn) SetState(false, valueChangeCallback, triggerType);
    }

    public void OnNotifyInit(bool value) => SetState(value, valueChangeCallback: true, TriggerType.Initialize);
    public void OnNotifyEnable() => Report(TriggerType.Enable);

    private protected override void Change(bool value, bool valueChangeCallback, int triggerType)
    {
        if (toggleGroup == null) SetState(value, valueChangeCallback, triggerType);
        else if (value)
        {
            // The others go off first, so their listeners hear of it before this toggle reports
            // that it is on.
            toggleGroup.ToggleTurnOn(this, valueChangeCallback, triggerType);
            PlayOnClick(KestUISoundId.Click, triggerType);
            SetState(true, valueChangeCallback, triggerType);
        }
        else
        {
            // With null the group stores an empty choice and switches this toggle off too, through
            // OnNotifyOff. If one must stay on, nothing changes and a click only gives the error
            // sound.
            if (toggleGroup.allowAllOff) toggleGroup.ToggleTurnOn(null, valueChangeCallback, triggerType);
            PlayOnClick(toggleGroup.allowAllOff ? KestUISoundId.Click : KestUISoundId.Error, triggerType);
        }
    }

    private protected override void Block() => interactable = false;

    private protected override void Disable()
    {
        // Must precede base.Disable, because SetValue does nothing once disable is true.
        SetValue(false, valueChangeCallback: false);
        base.Disable();
    }
}
