/*
 * Appends the entries of m_List to a scrolling log: Init shows the first and each OnContinue the
 * next, until the window closes. m_CurIdx points to the newest entry, and Add builds its bubble
 * from a prefab under content. Part finds objects by their path below a child named like the
 * class, so renaming either one alone breaks the lookup.
 */
namespace Game;

/// <summary>Tells the conversation of its template as a log of speech bubbles, one more with each click.</summary>
public sealed class MessageBoxDialog : Component
{
    private const string textType = "DialogText";

    private static readonly Color plain = new(0.4f, 0.4f, 0.4f, 0.1f);

    private static readonly Dictionary<string, Color> m_ColorDict = new()
    {
        ["Red"] = new(0.5f, 0.1f, 0, 0.1f),
        ["Blue"] = new(0, 0.4f, 1, 0.1f),
        ["Green"] = new(0.25f, 0.45f, 0.1f, 0.1f),
    };

    /// <summary>One bubble; its type is Left, Right or Center.</summary>
    public sealed class DialogItem
    {
        [Authored] public string portrait = "", name = "", msg = "", color = "", type = "";
    }

    [Authored] public List<DialogItem> m_List = [];

    private int m_CurIdx;

    private SceneObject content => Part("DialogView/Viewport/Content");

    public void Init(string DialogName)
    {
        m_CurIdx = 0;
        Part("Skip/Text").Get<Text>()!.text = KestLocalization.GetUI(textType, "Skip");
        ShowState();
    }

    public void OnContinue()
    {
        // The index is raised before the test: with three entries, the third click makes it 3 and
        // closes the window. An empty list closes on the first click.
        if (++m_CurIdx < m_List.Count) ShowState();
        else KestModalDialogManager.ExitWindow(ModalDialogExitCode.Ok);
    }

    /// <summary>
    /// Bubbles left in place would stand above the new log at the next Init.
    /// </summary>
    protected override void OnDisable() => content.DestroyChildren();

    private SceneObject Part(string path) => sceneObject.Find($"{nameof(MessageBoxDialog)}/{path}")!;

    private void ShowState()
    {
        if (m_List.Count == 0) return;
        Add(m_List[m_CurIdx]);
        Part("Continue/Text").Get<Text>()!.text = KestLocalization.GetUI(textType, m_CurIdx < m_List.Count - 1 ? "Continue" : "End");
        Part("DialogView").Get<ScrollView>()!.normalizedPosition = Vector2.zero;
    }

    private void Add(DialogItem item)
    {
        var side = item.type is "Left" or "Right" ? item.type : "Center";
        var entry = SceneObject.Instantiate(KestResourceLoad.LoadAsset<SceneObject>($"GUI/Dialog/Dialog{side}")!, content);
        var portrait = entry.Find("Portrait")!.Get<Image>()!;
        portrait.enabled = item.portrait != "";
        if (portrait.enabled) portrait.sprite = KestResourceLoad.LoadAsset<Sprite>($"GUI/Portrait/{item.portrait}");
        entry.Get<Image>()!.color = m_ColorDict.GetValueOrDefault(item.color, plain);
        entry.Find("Text")!.Get<Text>()!.text = item.msg;
        entry.Find("Name")!.Get<Text>()!.text = item.name;
        // The height of the newest bubble stands for all of them: at 100 with a spacing of 10, the
        // third makes the content 330 high.
        content.uiRect!.height = (entry.Get<LayoutElement>()!.minHeight + content.Get<VerticalLayout>()!.spacing) * content.children.Count;
    }
}
