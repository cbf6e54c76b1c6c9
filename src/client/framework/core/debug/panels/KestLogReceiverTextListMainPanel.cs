/*
 * Makes each received log entry a note of type, message and stack trace, picks its colour by type,
 * and leaves the adding and reusing of list entries to the base class.
 */
namespace Game;

/// <summary>Lists the latest log entries.</summary>
public class KestLogReceiverTextListMainPanel : LogNoteListPanel
{
    [Authored] public int maxGridCount = 30;

    /// <summary>Shown while it receives.</summary>
    [Authored] public SceneObject? mainView;

    [Authored] public Color colorLog = new(1, 1, 1, 0.6f);
    [Authored] public Color colorError = new(1, 0, 0);
    [Authored] public Color colorWarn = new(1, 1, 0, 0.8f);

    public override void SetReceiveEnable(bool receiveEnable)
    {
        base.SetReceiveEnable(receiveEnable);
        mainView.Living()?.SetActive(receiveEnable);
    }

    private protected override void Receive(LogType type, string msg, string stackTrace)
    {
        var color = type switch
        {
            LogType.Error or LogType.Assert => colorError,
            LogType.Warning => colorWarn,
            _ => colorLog,
        };
        // The order of the parts matters: the entry's button shows the first two, while the trace
        // appears only in the detail panel.
        Add(new(color, ("Type", type.ToString()), ("Message", msg), ("StackTrace", stackTrace)), maxGridCount);
    }
}
