namespace Game;

/// <summary>The codex: a long text with a title, about a ship, a place or a mission.</summary>
public class BookMainPanel : KestMultiPageFrame
{
    [Authored] public Text text = null!;
    [Authored] public Text bookTitle = null!;

    /// <summary>Opens the codex dialog with a text.</summary>
    public static void Open(int langFileId, string type, string name, string title = "")
    {
        var dialog = KestModalDialogManager.ShowWindow("MessageBoxBook");
        dialog.Living()?.sceneObject.GetInChildren<BookMainPanel>()?.Show(langFileId, type, name, title);
    }

    /// <param name="title">Empty for the usual one.</param>
    public void Show(int langFileId, string type, string name, string title)
    {
        text.text = KestLocalization.Get(langFileId, type, name);
        bookTitle.text = title == "" ? KestLocalization.GetUI("QXLobby", "BookTitle") : title;
        foreach (var page in panelSub)
            if (page.sceneObject.GetInChildren<ScrollView>(inactive: true) is { } list) list.normalizedPosition = new Vector2(1, 0);
        if (text.sceneObject.GetInParents<ScrollView>() is { } scroll) scroll.normalizedPosition = Vector2.one;
    }
}
