namespace Orrery;

/// <summary>Toggles of which one at most is on.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> toggles = [];
    private bool isEmptying;

    /// <summary>The one that is on can be switched off by a click.</summary>
    [Authored] public bool allowsNone { get; set; }

    public Toggle? active => toggles.Find(toggle => toggle.isOn);

    /// <summary>Takes in a toggle that doesn't name the group itself.</summary>
    public void Add(Toggle toggle)
    {
        toggle.group = this;
        if (toggle.isActiveAndEnabled && !toggles.Contains(toggle)) Enter(toggle);
    }

    public void SwitchAllOff()
    {
        isEmptying = true;
        for (var i = toggles.Count - 1; i >= 0; i--) toggles[i].isOn = false;
        isEmptying = false;
    }

    internal void Enter(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.isOn) SwitchOthersOff(toggle, isSilent: false);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    internal bool MayBeOff(Toggle toggle) => allowsNone || isEmptying || toggles.Exists(other => other != toggle && other.isOn);

    internal void SwitchOthersOff(Toggle chosen, bool isSilent)
    {
        for (var i = toggles.Count - 1; i >= 0; i--)
        {
            if (toggles[i] == chosen) continue;
            if (isSilent) toggles[i].SetSilently(false);
            else toggles[i].isOn = false;
        }
    }
}
