namespace Game;

/// <summary>A button that a page wants in one of the lobby's bars.</summary>
public struct SPageLabelButtonInfo(
    string name, Action<Button>? onClick, Func<ToDoTipsType>? onCheckToDo = null, QXAudio audio = QXAudio.UIMenuSwitch,
    Action<LobbyPageGuideDirectButton>? onShow = null)
{
    /// <summary>Names its object, its icon in "GUI/UIIcon/PageGuideLabelIcon" and its text.</summary>
    public string name = name;

    public Action<Button>? onClick = onClick;
    public Func<ToDoTipsType>? onCheckToDo = onCheckToDo;
    public QXAudio audio = audio;

    /// <summary>May change the button when it has been shown.</summary>
    public Action<LobbyPageGuideDirectButton>? onShow = onShow;

    /// <summary>For scripts, where another variable is the same value and no copy.</summary>
    public SPageLabelButtonInfo(SPageLabelButtonInfo other)
        : this(other.name, other.onClick, other.onCheckToDo, other.audio, other.onShow) { }
}
