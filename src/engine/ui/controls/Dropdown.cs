namespace Orrery;

/// <summary>A control that opens a list, from which one entry is chosen.</summary>
public sealed class Dropdown : Control
{
    [Authored] public List<string> entries { get; set; } = [];

    /// <summary>The index of the chosen entry.</summary>
    [Authored] public int value { get; set; }

    /// <summary>Shows the chosen entry.</summary>
    [Authored] public Text? caption { get; set; }

    /// <summary>The list; it is off until the control is clicked, and its first toggle is the pattern of the entries.</summary>
    [Authored] public SceneObject? list { get; set; }

    public Listeners<int> changed { get; } = new();
    public bool isOpen => false;

    /// <summary>Chooses without calling the listeners.</summary>
    public void SetSilently(int value) { }

    /// <summary>Shows the entries after they were changed.</summary>
    public void Refresh() { }

    public void Open() { }
    public void Close() { }
}
