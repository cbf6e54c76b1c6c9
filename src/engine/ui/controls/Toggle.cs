/*
 * Clicks, code and the group all change the state through Switch, which updates the mark, turns
 * off the group's other toggles and then calls the listeners. Enabling enters the toggle in its
 * group, disabling takes it out.
 */
namespace Orrery;

/// <summary>A control that is on or off.</summary>
public sealed class Toggle : ClickedControl
{
    private bool state;

    [Authored] public bool isOn { get => state; set => Switch(value, isSilent: false); }

    /// <summary>Seen only while the toggle is on.</summary>
    [Authored] public Graphic? mark { get; set; }

    [Authored] public ToggleGroup? group { get; set; }

    public Listeners<bool> changed { get; } = new();

    /// <summary>Switches it without calling the listeners.</summary>
    public void SetSilently(bool value) => Switch(value, isSilent: true);

    private protected override void Click() => isOn = !isOn;

    protected override void OnEnable()
    {
        base.OnEnable();
        if (group != null) group.Enter(this);
        ShowMark();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (group != null) group.Leave(this);
    }

    private void Switch(bool value, bool isSilent)
    {
        if (state == value) return;
        if (isActiveAndEnabled && group != null && !value && !group.MayBeOff(this)) return;
        // Must be set before the others go off: each of them asks MayBeOff, which has to find this
        // one on.
        state = value;
        ShowMark();
        // While disabled, only state and mark change; Enter settles the group on enabling.
        if (!isActiveAndEnabled) return;
        if (value && group != null) group.SwitchOthersOff(this, isSilent);
        if (isSilent) return;
        changed.Call(value);
        Tell(value);
    }

    private void ShowMark()
    {
        if (mark != null) mark.enabled = state;
    }
}
