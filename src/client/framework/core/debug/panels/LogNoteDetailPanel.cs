namespace Game;

/// <summary>Shows a whole note and copies it to the clipboard.</summary>
public class LogNoteDetailPanel : Component
{
    [Authored] public Text? textTitle;

    /// <summary>One for each part of the note after the first.</summary>
    [Authored] public List<Text> textParts = [];

    [Authored] public Button? buttonClose;
    [Authored] public Button? buttonCopy;
    [Authored] public int charCountLimit = 2000;

    private LogNote? shown;

    protected override void OnCreate()
    {
        buttonClose!.clicked.Add(Hide);
        buttonCopy!.clicked.Add(() => Device.clipboard = shown?.ForClipboard() ?? "");
    }

    internal void Show(LogNote note)
    {
        shown = note;
        textTitle!.text = note.parts[0].text;
        textTitle.color = note.color;
        for (var i = 0; i < textParts.Count; i++)
            textParts[i].text = LogNoteButton.Cut(note.parts.ElementAtOrDefault(i + 1).text ?? "", charCountLimit);
        sceneObject.SetActive(true);
    }

    internal void Hide() => sceneObject.SetActive(false);
}
