namespace Orrery;

/// <content>What the player types.</content>
public sealed partial class InputField
{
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
}
