namespace Orrery;

public sealed partial class InputField
{
    /// <summary>Works off a key or a text; they come in the order in which the player made them.</summary>
    internal void Take(InputEvent input)
    {
        var before = text;
        if (input.kind == InputKind.Text) Write(input.text);
        else if (input.kind == InputKind.KeyDown) Press(input.key, Keys.Held(Key.Shift), Keys.Held(Key.Control));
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
            case Key.Escape: line.Set(textBefore); isEnding = true; break;
        }
    }

    private void Write(string added)
    {
        if (!isReadOnly) line.Insert(added);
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
