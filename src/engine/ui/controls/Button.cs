using System.Globalization;

namespace Orrery;

/// <summary>A control that is clicked.</summary>
public sealed class Button : Control, IPointerClick
{
    static Button() => Engine.OnReset(() => clickedSilently = null);

    public Listeners clicked { get; } = new();

    /// <summary>Called after a click that nothing has answered with a sound, so that the game can let it click.</summary>
    public static Action<Button>? clickedSilently { get; set; }

    /// <summary>What goes along with its message: a whole number or a text.</summary>
    [Authored] public string with { get; set; } = "";

    public void OnPointerClick(PointerEvent e)
    {
        if (!answers) return;
        var begun = AudioSource.begun;
        clicked.Call();
        Tell(with.Length == 0 ? null : int.TryParse(with, CultureInfo.InvariantCulture, out var number) ? number : with);
        if (AudioSource.begun == begun) clickedSilently?.Invoke(this);
    }
}
