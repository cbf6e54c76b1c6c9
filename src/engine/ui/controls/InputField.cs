namespace Orrery;

/// <summary>A line of text that the player writes; a press or <see cref="Focus"/> lets it take the keyboard.</summary>
public sealed class InputField : Control, IDrag, ISelect, IDeselect
{
    private const float secondsForTwoPresses = 0.35f;

    private readonly LineEditor line = new();
    private string textBefore = "";

    /// <summary>What an input method has composed so far; it is shown at the caret, but isn't part of the text yet.</summary>
    private string composition = "";

    // Return was pressed; whoever asks for keys in this frame still finds the field focused.
    private bool isEnding;

    // The first character that is shown; a long text is pushed to the left until the caret is seen.
    private int first;
    private float lastPress = float.NegativeInfinity;

    static InputField() => Engine.OnReset(() => focused = null);

    /// <summary>The field that the keyboard writes into.</summary>
    internal static InputField? focused { get; private set; }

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

    internal float lastChange { get; private set; }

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

    /// <summary>Works off a key or a text; they come in the order in which the player made them.</summary>
    internal void Take(InputEvent input)
    {
        var before = text;
        switch (input.kind)
        {
            case InputKind.Composition: Compose(input.text); break;
            case InputKind.Text: Write(input.text); break;
            // Keys belong to the input method while it composes.
            case InputKind.KeyDown when composition.Length == 0: Press(input.key, Keys.Held(Key.Shift), Keys.Held(Key.Control)); break;
        }
        ShowText();
        if (text != before) changed.Call(text);
    }

    private void Press(Key key, bool shift, bool control)
    {
        switch (key)
        {
            case Key.Left or Key.Right: line.Step(key == Key.Right, control, shift); break;
            case Key.Home or Key.Up: line.Place(0, shift); break;
            case Key.End or Key.Down: line.Place(text.Length, shift); break;
            case Key.Backspace or Key.Delete when !isReadOnly: line.Erase(key == Key.Delete, control); break;
            case Key.A when control: line.SelectAll(); break;
            case Key.C or Key.X when control: Copy(); if (key == Key.X) Write(""); break;
            case Key.V when control: Write(GameWindow.clipboard); break;
            case Key.Return or Key.KeypadEnter: Submit(); break;
            case Key.Tab: FocusNeighbour(shift ? -1 : 1); break;
            case Key.Escape: line.Set(textBefore); isEnding = true; break;
        }
    }

    private void Write(string added)
    {
        composition = "";
        var allowed = digitsOnly ? string.Concat(added.Where(char.IsAsciiDigit)) : added;
        // A letter that is refused must not wipe out the selection.
        if (!isReadOnly && (allowed.Length > 0 || added.Length == 0)) line.Insert(allowed);
    }

    private void Compose(string unfinished)
    {
        if (isReadOnly) return;
        if (unfinished.Length > 0) Write("");
        composition = unfinished;
    }

    /// <summary>Goes round the fields of its canvas in the order of the tree, past those that something covers.</summary>
    private void FocusNeighbour(int direction)
    {
        var fields = (sceneObject.GetInParents<Canvas>()?.sceneObject.Living() ?? sceneObject.root).GetAllInChildren<InputField>();
        fields.RemoveAll(other => other != this && (!other.answers || other.isReadOnly || other.isCovered));
        fields[(fields.IndexOf(this) + direction + fields.Count) % fields.Count].Focus();
    }

    private bool isCovered
    {
        get
        {
            using var hits = Scratch<PointerHit>.Rent();
            PointerEvents.HitAll(screenPlace.center, hits.list);
            return hits.list is [var front, ..] && front.target.GetInParents<InputField>() != this;
        }
    }

    private void Copy()
    {
        if (!isPassword && line.selected.Length > 0) GameWindow.clipboard = line.selected;
    }

    private void Submit()
    {
        isEnding = true;
        submitted.Call(text);
    }

    private int caret => line.caret + composition.Length;

    private Rect screenPlace
    {
        get
        {
            var own = sceneObject.uiRect!.rect;
            var lower = sceneObject.uiRect.ToScreen(new Vector2(own.xMin, own.yMin));
            var upper = sceneObject.uiRect.ToScreen(new Vector2(own.xMax, own.yMax));
            return Rect.FromEdges(lower.x, lower.y, upper.x, upper.y);
        }
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!answers) return;
        var wasFocused = isFocused;
        Focus();
        var isSecond = Time.unscaledNow - lastPress < secondsForTwoPresses;
        lastPress = Time.unscaledNow;
        var at = CharacterAt(e.position);
        if (isSecond) line.SelectWord(at);
        else line.Place(at, extend: wasFocused && Keys.Held(Key.Shift));
        ShowText();
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isFocused) return;
        line.Place(CharacterAt(e.position), extend: true);
        ShowText();
    }

    private void ShowText()
    {
        lastChange = Time.unscaledNow;
        if (placeholder != null) placeholder.enabled = text.Length + composition.Length == 0;
        if (view == null) return;
        var all = isPassword ? new string('•', text.Length + composition.Length) : text.Insert(line.caret, composition);
        view.text = all;
        var room = view.uiRect.width;
        first = Math.Min(first, caret);
        while (first < caret && PlaceOf(caret, 0) - PlaceOf(first, 0) > room) first++;
        while (first > 0 && PlaceOf(all.Length, 0) - PlaceOf(first - 1, 0) <= room) first--;
        var last = all.Length;
        while (last > Math.Max(first, caret) && PlaceOf(last, 0) - PlaceOf(first, 0) > room) last--;
        view.text = all[first..last];
    }

    /// <summary>Where the caret stands before a character, in the space of the text.</summary>
    private float PlaceOf(int character, int shownFrom)
    {
        var glyphs = view!.layout.glyphs;
        foreach (ref readonly var glyph in glyphs)
            if (glyph.index >= character - shownFrom) return glyph.box.xMin;
        if (glyphs.Length > 0) return glyphs[^1].box.xMax;
        var room = view.uiRect.rect;
        return room.x + room.width * ((int)view.align % 3) / 2f;
    }

    private int CharacterAt(Vector2 screenPoint)
    {
        if (view == null) return 0;
        var x = view.uiRect.FromScreen(screenPoint).x;
        foreach (ref readonly var glyph in view.layout.glyphs)
            if (x < glyph.box.center.x) return first + glyph.index;
        return first + view.text.Length;
    }

    /// <summary>The room of the selection, or of what is being composed, as far as it is shown.</summary>
    internal (float left, float right, float caret) MeasureSelection() => (
        PlaceOf(Math.Max(first, line.start), first), PlaceOf(Math.Min(first + view!.text.Length, line.end + composition.Length), first),
        PlaceOf(caret, first));
}
