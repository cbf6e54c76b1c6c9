namespace Game;

/// <summary>One entry of a list: shows a note in brief and opens it.</summary>
public class LogNoteButton : Component
{
    [Authored] public Text? textTitle;
    [Authored] public Text? textBrief;
    [Authored] public Button? button;
    [Authored] public int charCountLimit = 200;

    internal void Show(LogNote note, Action<LogNote> open)
    {
        textTitle!.text = note.parts[0].text;
        textBrief!.text = Cut(note.parts[1].text, charCountLimit);
        textTitle.color = textBrief.color = note.color;
        button!.clicked.Set(() => open(note));
    }

    internal static string Cut(string text, int longest) => text.Length > longest ? text[..longest] : text;
}
