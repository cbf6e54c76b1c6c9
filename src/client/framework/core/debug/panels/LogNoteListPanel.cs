namespace Game;

/// <summary>A list of notes, the newest at its end; its first entry is the hidden pattern of the others.</summary>
public abstract class LogNoteListPanel : KestLogReceiver
{
    [Authored] public LogNoteButton? prototype;
    [Authored] public SceneObject? tfViewContent;
    [Authored] public ScrollView? scrollRect;
    [Authored] public LogNoteDetailPanel? detailPanel;

    public void Show()
    {
        sceneObject.SetActive(true);
        scrollRect!.normalizedPosition = Vector2.zero;
    }

    public void Hide() => sceneObject.SetActive(false);

    public void ShowDetailPanel(LogNote note) => detailPanel!.Show(note);

    public void HideDetailPanel() => detailPanel!.Hide();

    /// <summary>Adds a note; a full list takes its oldest entry for it.</summary>
    private protected LogNoteButton? Add(LogNote note, int limit = int.MaxValue)
    {
        if (prototype == null || tfViewContent == null)
        {
            EngineLog.Info($"{GetType().Name}: {(prototype == null ? nameof(prototype) : nameof(tfViewContent))} is missing");
            return null;
        }
        var isFull = tfViewContent.children.Count - 1 > limit;
        var entry = isFull ? tfViewContent.children[1].Get<LogNoteButton>()! : SceneObject.Instantiate(prototype, tfViewContent);
        entry.sceneObject.SetActive(true);
        entry.sceneObject.SetLastSibling();
        entry.Show(note, ShowDetailPanel);
        return entry;
    }

    private protected override void Receive(LogType type, string msg, string stackTrace) { }
}
