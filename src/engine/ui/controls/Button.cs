using System.Globalization;

namespace Orrery;

/// <summary>A control that does something when it is clicked.</summary>
public sealed class Button : ClickedControl
{
    public Listeners clicked { get; } = new();

    /// <summary>What goes along with its message: a whole number or a text.</summary>
    [Authored] public string with { get; set; } = "";

    private protected override void Click()
    {
        clicked.Call();
        Tell(with.Length == 0 ? null : int.TryParse(with, CultureInfo.InvariantCulture, out var number) ? number : with);
    }
}
