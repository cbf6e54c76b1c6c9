namespace Orrery;

/// <summary>A line of text that the player writes.</summary>
public sealed class InputField : Control
{
    [Authored] public string text { get; set; } = "";

    /// <summary>Shows the text.</summary>
    [Authored] public Text? view { get; set; }

    /// <summary>Seen while there is no text.</summary>
    [Authored] public Graphic? placeholder { get; set; }

    /// <summary>The longest text in characters; 0 for any length.</summary>
    [Authored] public int maxLength { get; set; }

    /// <summary>Shows dots in place of the characters.</summary>
    [Authored] public bool isPassword { get; set; }

    [Authored] public bool isReadOnly { get; set; }

    public bool isFocused => false;

    public Listeners<string> changed { get; } = new();

    /// <summary>Called when Return is pressed in the field.</summary>
    public Listeners<string> submitted { get; } = new();

    /// <summary>Called whenever the field loses the focus, after a submit too.</summary>
    public Listeners<string> ended { get; } = new();

    /// <summary>Changes the text without calling the listeners.</summary>
    public void SetSilently(string value) { }

    public void Focus() { }
    public void Unfocus() { }
}
