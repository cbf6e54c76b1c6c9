namespace Orrery;

/// <summary>A control that is on or off.</summary>
public sealed class Toggle : Control
{
    [Authored] public bool isOn { get; set; }

    /// <summary>Seen only while the toggle is on.</summary>
    [Authored] public Graphic? mark { get; set; }

    [Authored] public ToggleGroup? group { get; set; }

    public Listeners<bool> changed { get; } = new();

    /// <summary>Switches it without calling the listeners.</summary>
    public void SetSilently(bool value) { }
}
