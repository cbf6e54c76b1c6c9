namespace Orrery;

/// <summary>Toggles of which one at most is on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>The one that is on can be switched off by a click.</summary>
    [Authored] public bool allowsNone { get; set; }

    public Toggle? active => null;

    public void SwitchAllOff() { }
}
