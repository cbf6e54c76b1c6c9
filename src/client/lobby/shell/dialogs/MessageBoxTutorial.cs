/*
 * Leafs through m_List by index: Init, OnPrev and OnNext all go through ShowPage, which limits the
 * index, sets the buttons and fills in the page. The parts are looked up by path under a child
 * named like the class.
 */
namespace Game;

/// <summary>Shows the pages of its template, each with a picture, a title and a text, to be leafed through.</summary>
public sealed class MessageBoxTutorial : Component
{
    /// <summary>One page; its text stands Left, Center or Right.</summary>
    public sealed class TutorialItem
    {
        [Authored] public string pictureName = "", text = "", title = "", align = "";
    }

    [Authored] public List<TutorialItem> m_List = [];

    private int m_CurIdx;

    public void Init(string tutorialName) => ShowPage(0);
    public void OnPrev() => ShowPage(m_CurIdx - 1);
    public void OnNext() => ShowPage(m_CurIdx + 1);

    private T Part<T>(string path) where T : Component => sceneObject.Find($"{nameof(MessageBoxTutorial)}/{path}")!.Get<T>()!;

    private void ShowPage(int index)
    {
        // With three pages, 3 becomes 2 and -1 becomes 0. For an empty list the upper bound is -1,
        // and taking Max last still gives 0, where Math.Clamp would throw.
        m_CurIdx = Math.Max(0, Math.Min(index, m_List.Count - 1));
        Part<StdButton>("Prev").interactable = m_CurIdx > 0;
        Part<StdButton>("Next").interactable = m_List.Count == 1 || m_CurIdx < m_List.Count - 1;
        if (m_List.Count == 0) return;
        var page = m_List[m_CurIdx];
        var text = Part<Text>("Panel/Text");
        text.text = page.text;
        // An unknown alignment keeps the one the text already has, which may come from the page
        // shown before.
        text.align = page.align switch
        {
            "Left" => Anchor.UpperLeft,
            "Center" => Anchor.UpperCenter,
            "Right" => Anchor.UpperRight,
            _ => text.align,
        };
        Part<Text>("Panel/Title").text = page.title;
        ShowPicture(page.pictureName == "" ? null : KestResourceLoad.LoadAsset<Sprite>($"GUI/Tutorial/{page.pictureName}"));
    }

    private void ShowPicture(Sprite? picture)
    {
        Part<Image>("Panel/Picture").sprite = picture;
        // A page without a picture asks for a size of zero, so that the layout keeps no room for
        // it.
        var size = picture == null ? Vector2.zero : picture.size;
        var room = Part<LayoutElement>("Panel/Picture");
        (room.preferredWidth, room.preferredHeight) = (size.x, size.y);
    }
}
