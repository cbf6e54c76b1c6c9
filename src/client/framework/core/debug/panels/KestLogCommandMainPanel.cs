/*
 * Takes commands from the input field or from buttons, runs them through KestLogCommand and keeps
 * their results as a history. OnCommit splits the typed text into words, and ClickCmdButton either
 * passes a bare name or puts it into the field for more typing. Both end in Run, which queues a
 * Line and sets lineDirty; the next OnStep then redraws the history. Show also redraws it and
 * refreshes the full button list.
 */
using System.Text;

namespace Game;

/// <summary>The console in which a tester types commands and sees their results.</summary>
public class KestLogCommandMainPanel : Component
{
    private static readonly char[] blanks = [' ', '\t', '\n', '\r'];

    [Authored] public Text? textHistory;
    [Authored] public InputField? inputCommand;
    [Authored] public Button? buttomCommit;
    [Authored] public ScrollView? scrollRectHistory;
    [Authored] public KestLogCommandButtonList? buttonList;
    [Authored] public KestLogCommandButtonList? quickPathButtonList;
    [Authored] public int historyMaxLine = 50;

    private readonly Queue<Line> lines = [];
    /// <summary>
    /// Set by Run and cleared by ShowHistory, so several commands between two steps cost only one
    /// redraw.
    /// </summary>
    private bool lineDirty;
    private Action<string>? showDebugPanelFunc;

    private sealed record Line(string command, Color color, string result, bool succ, DateTime time);

    protected override void OnCreate() => buttomCommit!.clicked.Add(OnCommit);

    /// <summary>Takes what opens the console within a larger panel, with a text to begin with.</summary>
    public void Init(Action<string>? showDebugPanelFunc) => this.showDebugPanelFunc = showDebugPanelFunc;

    public void Show(string? cmd = null)
    {
        sceneObject.SetActive(true);
        ShowHistory();
        buttonList!.UpdateList(this, quickPath: false);
        Type(cmd ?? "");
    }

    public void Hide() => sceneObject.SetActive(false);

    public void UpdateQuickPathButtons()
    {
        if (quickPathButtonList != null) quickPathButtonList.UpdateList(this, quickPath: true);
    }

    private void Type(string text)
    {
        // The focus marks what is there, and typing would replace it.
        inputCommand!.Focus();
        inputCommand.text = text;
    }

    /// <summary>Runs a command without texts at once; for others the tester goes on typing.</summary>
    public void ClickCmdButton(string command)
    {
        // Needs no input field, so a quick path button can run its command while the console is
        // hidden. The branches below only prepare text: in the open console, through the larger
        // panel, or by opening this one.
        if (KestLogCommand.GetParamCount(command) == 0) Run([command]);
        else if (sceneObject.activeInHierarchy) Type(command + " ");
        else if (showDebugPanelFunc is not null) showDebugPanelFunc(command + " ");
        else Show(command + " ");
    }

    protected override void OnStep()
    {
        // Enter on an empty field is ignored here, whereas the commit button calls OnCommit
        // regardless.
        if ((Keys.Pressed(Key.Return) || Keys.Pressed(Key.KeypadEnter)) && inputCommand!.text != "") OnCommit();
        if (lineDirty) ShowHistory();
    }

    public void OnCommit()
    {
        var typed = inputCommand!.text.Trim();
        EngineLog.Info(typed);
        // Runs of blanks count as one separator. Input of blanks alone gives no words, so nothing
        // runs and the field is just emptied.
        if (typed.Split(blanks, StringSplitOptions.RemoveEmptyEntries) is { Length: > 0 } words) Run(words);
        inputCommand.text = "";
    }

    private void Run(string[] words)
    {
        // Gives null past the last word, which Call reports as a missing text if the command needs
        // it. Words after the fifth aren't passed on, though the history still shows them.
        string? Word(int i) => words.ElementAtOrDefault(i);
        var succ = KestLogCommand.Call(words[0], Word(1), Word(2), Word(3), Word(4), out var result);
        lines.Enqueue(new(string.Join(' ', words), KestLogCommand.GetColor(words[0]), result, succ, DateTime.Now));
        // Drops the oldest line once the limit is passed: with 50 allowed, the 51st pushes out the
        // first.
        if (lines.Count > historyMaxLine) lines.Dequeue();
        lineDirty = true;
    }

    private void ShowHistory()
    {
        lineDirty = false;
        textHistory!.text = _GetText();
        scrollRectHistory!.normalizedPosition = Vector2.zero;
    }

    private string _GetText()
    {
        var text = new StringBuilder();
        foreach (var line in lines)
        {
            // An unknown command has Color.clear, whose alpha of 0 leaves it without a colour tag.
            var command = line.color.a > 0 ? $"<color=#{KestColor.ColorToHexStr(line.color)}>{line.command}</color>" : line.command;
            // Only a failed call is red; an empty result gets neither a tag nor the " : " before
            // it.
            var result = line.succ || line.result == "" ? line.result : $"<color=red>{line.result}</color>";
            text.Append($"[{line.time:HH:mm:ss}] {command}{(result == "" ? "" : " : ")}{result}\n");
        }
        return text.ToString();
    }
}
