using System.Globalization;

namespace Orrery;

/// <summary>A control that is clicked.</summary>
public sealed class Button : Control, IPointerClick
{
    public Listeners clicked { get; } = new();

    /// <summary>What goes along with its message: a whole number or a text.</summary>
    [Authored] public string with { get; set; } = "";

    public void OnPointerClick(PointerEvent e)
    {
        if (!answers) return;
        clicked.Call();
        Tell(with.Length == 0 ? null : int.TryParse(with, CultureInfo.InvariantCulture, out var number) ? number : with);
    }
}
