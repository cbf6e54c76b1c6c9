namespace Orrery;

/// <summary>A line of text that the player writes; a press or <see cref="Focus"/> lets it take the keyboard.</summary>
public sealed partial class InputField : Control, IDrag, ISelect, IDeselect
{
    private readonly LineEditor line = new();
    private string textBefore = "";

    /// <summary>What an input method has composed so far; it is shown at the caret, but isn't part of the text yet.</summary>
    private string composition = "";

    // Return was pressed; whoever asks for keys in this frame still finds the field focused.
    private bool isEnding;

    /// <summary>The field that the keyboard writes into.</summary>
    internal static InputField? focused { get; private set; }

    static InputField() => Engine.OnReset(() => focused = null);

    [Authored]
    public string text
    {
        get => line.text;
        set
        {
            if (line.text == value) return;
            SetSilently(value);
            changed.Call(line.text);
        }
    }

    /// <summary>Shows the text.</summary>
    [Authored] public Text? view { get; set; }

    /// <summary>Seen while there is no text.</summary>
    [Authored] public Graphic? placeholder { get; set; }

    /// <summary>The longest text in characters; 0 for any length.</summary>
    [Authored] public int maxLength { get => line.maxLength; set => line.maxLength = value; }

    /// <summary>Shows dots in place of the characters.</summary>
    [Authored] public bool isPassword { get; set; }

    /// <summary>Of what the player types or pastes, only digits are taken.</summary>
    [Authored] public bool digitsOnly { get; set; }

    [Authored] public bool isReadOnly { get; set; }

    public bool isFocused => focused == this;

    public Listeners<string> changed { get; } = new();

    /// <summary>Called when Return is pressed in the field.</summary>
    public Listeners<string> submitted { get; } = new();

    /// <summary>Called whenever the field loses the focus; after Return that is late in the frame, unless it was focused again.</summary>
    public Listeners<string> ended { get; } = new();

    /// <summary>Changes the text without calling the listeners.</summary>
    public void SetSilently(string value)
    {
        line.Set(value);
        ShowText();
    }

    public void Focus()
    {
        isEnding = false;
        if (PointerEvents.selected == sceneObject) OnSelect();
        else PointerEvents.Select(sceneObject);
    }

    public void Unfocus()
    {
        if (!isFocused) return;
        LoseFocus();
        ended.Call(text);
        Tell(text);
    }

    public void OnSelect()
    {
        if (isFocused || !answers) return;
        focused = this;
        textBefore = text;
        line.SelectAll();
        ShowText();
        GameWindow.WantText(true, screenPlace);
    }

    public void OnDeselect() => Unfocus();

    protected override void OnCreate()
    {
        if (view == null) view = sceneObject.GetInChildren<Text>(inactive: true);
        if (view == null) return;
        view.rich = view.wraps = false;
        view.sceneObject.GetOrAdd<InputCaret>().field = this;
        ShowText();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (isFocused) LoseFocus();
    }

    protected override void OnLateStep()
    {
        if (isEnding) Unfocus();
    }

    private void LoseFocus()
    {
        focused = null;
        isEnding = false;
        composition = "";
        GameWindow.WantText(false);
        line.Place(0);
        ShowText();
    }
}
